namespace Brinewake.Server.Tournaments;

/// <summary>How the loser of a game has lost it.</summary>
enum WayOut
{
    Beaten,
    Kicked,
    GaveUp,
}
