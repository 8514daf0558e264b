namespace Quarvel.Corvane.Interface;

/// <summary>Remembers the mode that the player chose last.</summary>
public static class FastPassButton
{
    public static void SetFastPass(GameSetup setup) { }
}
