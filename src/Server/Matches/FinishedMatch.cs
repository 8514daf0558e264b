namespace Brinewake.Server.Matches;

/// <summary>A match as the game tells it when it is over.</summary>
/// <param name="Rscore">The score before medals.</param>
/// <param name="GameResultFactor">1 for a win, 0 for a defeat.</param>
sealed record FinishedMatch(int Score, int Rscore, double GameResultFactor) : Finds
{
    public Medal[] GrantedMedals { get; init; } = [];

    /// <summary>1 when the player wants it to count for the week.</summary>
    public int Ranked { get; init; }
    public OtherPlayer? Opponent { get; init; }

    /// <summary>How the player describes himself, on the leaderboard of this number and to his friends.</summary>
    public int Lbtype { get; init; }
    public Record? LbData { get; init; }
    public Record? Friendsummary { get; init; }

    /// <param name="T">Its type.</param>
    public sealed record Medal(int T);

    /// <param name="Ai">The computer's captain who has taken his place, or "none".</param>
    public sealed record OtherPlayer(string? Ai = null, bool? Surrendered = null);
}
