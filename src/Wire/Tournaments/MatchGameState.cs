namespace Brinewake.Wire;

/// <summary>How it stands with one game of a bracket. Stored and sent as its text (<see cref="MatchGameStateData"/>).</summary>
public enum MatchGameState
{
    None = 0,
    Playing = 1,

    /// <summary>Both players are known, and nobody has won yet.</summary>
    Matching = 2,
    ResultPlayer1Won = 3,
    ResultPlayer2Won = 4,
    ResultPlayer1WonPlayer2Kicked = 5,
    ResultPlayer2WonPlayer1Kicked = 6,
    ResultPlayer1WonPlayer2Surrendered = 7,
    ResultPlayer2WonPlayer1Surrendered = 8,
    ResultDraw = 9,
    WaitingForPlayers = 10,
}
