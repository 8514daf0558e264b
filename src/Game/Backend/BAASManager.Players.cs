namespace Quarvel.Corvane;

/// <summary>Other players, pictures, reminders and what the server keeps for looking things up.</summary>
public abstract partial class BAASManager
{
    /// <summary>
    /// The player's friends. Each has "playerId", "name", perhaps "pictureUrl" and "summaryFriendData"; who is there has "online" and
    /// "activity". <c>FriendsList.ConvertToHumanPlayerData</c> reads them.
    /// </summary>
    public virtual void GetFriendslist(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Others with such a part in their names, told in the same way, but with "profileId" and "profileName".</summary>
    public virtual void SearchFriend(string substringName, Action<List<Record>> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void SearchPlayersWithPresence(string substringName, Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Screens add and remove friends through <see cref="SocialManager"/>.</summary>
    public virtual void AddFriend(string friendId, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void RemoveFriend(string friendId, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>What a player shows to others, for <c>DetailedPlayerData</c>; none from somebody who has shown nothing yet.</summary>
    public virtual void GetUserDetails(string userId, Action<Record?> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    public virtual void GetLeaderboard(LeaderboardQuery query, Action<LeaderboardRows> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void PostScoreToLeaderboardOnBehalfOfPlayer(
        string leaderboardId, int score, string playerId, Action onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Which ranked matches somebody has played this week; only the people behind the game are told.</summary>
    public virtual void GetRankedGames(string userId, Action<GetRankedGames.Answer> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <param name="contentType">One of those of <see cref="Brinewake.Wire.GetHallOfFameContent"/>.</param>
    public virtual void GetHallOfFameContent(string contentType, Action<GetHallOfFameContent.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    public virtual void GetListOfCustomPortraits(Action<IReadOnlyList<GetCustomPortraitUrls.Portrait>> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void UploadPortraitTexture(Bitmap texture, int id, Action<string> onComplete, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Asks whether an uploaded picture may be shown: "ok", "fail" with its cause, or "error" with a code.</summary>
    public virtual void CheckUploadedTexture(
        string cloudFileName, bool useItem, Action<string, string> onComplete, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>For servers with a push service, as are the next two. Ours calls players on their open lines.</summary>
    public virtual void RegisterPushNotifications(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void DeregisterPushNotifications(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void SendRichPushNotifications(
        string receiverId, int templateId, string paramsJson, Action onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Beside the challenge itself, for whoever has his game in the background.</summary>
    public virtual void SendChallengeInvitationPushNotification(string receiverId, string receiverLanguageCode, Action onBlocked) { }

    /// <summary>Leaves a line in the server's log; nobody waits for it.</summary>
    public virtual void LogInfo<T>(T report) where T : GameReport, ICall<Done> { }
    public virtual void TrackCustomEvent(string customEvent, Record parameters) { }
}
