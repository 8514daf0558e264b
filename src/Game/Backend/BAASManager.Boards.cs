namespace Quarvel.Corvane;

/// <summary>Boards and their winners.</summary>
public abstract partial class BAASManager
{
    public virtual void GetLeaderboard(LeaderboardQuery query, Action<LeaderboardRows> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void PostScoreToLeaderboardOnBehalfOfPlayer(
        string leaderboardId, int score, string playerId, Action onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Which ranked matches somebody has played this week; only the people behind the game are told.</summary>
    public virtual void GetRankedGames(string userId, Action<GetRankedGames.Answer> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <param name="contentType">One of those of <see cref="Brinewake.Wire.GetHallOfFameContent"/>.</param>
    public virtual void GetHallOfFameContent(string contentType, Action<GetHallOfFameContent.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
}
