namespace Quarvel.Corvane;

/// <summary>What follows from a player's standing.</summary>
public static class Honor
{
    public static bool IsChatDisabled => false;
}
