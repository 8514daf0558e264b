namespace Quarvel.Corvane;

/// <summary>Other players, and what they show.</summary>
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
}
