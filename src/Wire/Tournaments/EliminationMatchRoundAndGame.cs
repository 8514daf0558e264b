namespace Brinewake.Wire;

/// <summary>A game of a bracket with its place there. Both numbers begin with 1; a search that finds nothing gives 0.</summary>
public readonly record struct EliminationMatchRoundAndGame(int Round, int Game, MatchGameStateData? Data)
{
    public bool IsNull => Round == 0 || Game == 0;

    /// <summary>As calls name it.</summary>
    public Record? ToDictionary() => IsNull ? null : new Record { ["round"] = NameOfRound(Round), ["game"] = NameOfGame(Game) };

    public static string NameOfRound(int round) => FormattableString.Invariant($"Round{round}");
    public static string NameOfGame(int game) => FormattableString.Invariant($"Game{game}");
}
