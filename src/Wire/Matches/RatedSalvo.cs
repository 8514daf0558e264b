namespace Brinewake.Wire;

/// <summary>What the server must know of the rules of rated matches, to judge how they end.</summary>
public static class RatedSalvo
{
    public const int Targets = 3;

    /// <summary>Nobody takes longer for a salvo, the fall of the last ones included. Who has waited for so long may go.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(70);
}
