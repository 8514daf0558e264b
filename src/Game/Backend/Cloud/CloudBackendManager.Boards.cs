namespace Quarvel.Corvane;

/// <summary>Boards and their winners.</summary>
public sealed partial class CloudBackendManager
{
    public override void GetLeaderboard(LeaderboardQuery query, Action<LeaderboardRows> onSuccess, Action<ErrorDetails> onError)
    {
        if (query.IsAmongFriends)
            Call(new ReadFriendsLeaderboard(query.LeaderboardId), onSuccess, onError);
        else if (query.IsAroundMe)
            Call(new ReadOwnPlace(query.LeaderboardId, VersionId: query.Version), onSuccess, onError);
        else
            Call(new ReadLeaderboard(query.LeaderboardId, query.StartIndex, query.EndIndex, query.Version), onSuccess, onError);
    }

    public override void PostScoreToLeaderboardOnBehalfOfPlayer(
        string leaderboardId, int score, string playerId, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(new PostScoreForPlayer(leaderboardId, score, playerId), onSuccess, onError);

    public override void GetRankedGames(string userId, Action<GetRankedGames.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Call(new GetRankedGames(userId), onSuccess, onError);

    public override void GetHallOfFameContent(
        string contentType, Action<GetHallOfFameContent.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Call(new GetHallOfFameContent(contentType), onSuccess, onError);
}
