namespace Quarvel.Corvane;

/// <summary>How a player becomes a friend, and stops being one, on every screen.</summary>
public sealed partial class SocialManager
{
    /// <summary>Raised with the friend's profile id.</summary>
    public static event Action<string>? On_FriendAdded;
    public static event Action<string>? On_FriendRemoved;

    public static void RaiseEvent_FriendAdded(string friend) => On_FriendAdded?.Invoke(friend);
    public static void RaiseEvent_FriendRemoved(string friend) => On_FriendRemoved?.Invoke(friend);

    /// <summary>Asks the server. The callback runs when he is a friend.</summary>
    public static void AddFriend(string id, Action? onAdded = null) => AwaitedAnswer.Ask(
        (done, failed) => BAASManager.Instance.AddFriend(id, done, failed), () =>
        {
            OnFriendAdded(id);
            onAdded?.Invoke();
        });

    /// <summary>Tells the player and all screens.</summary>
    public static void OnFriendAdded(string id)
    {
        TextWindow.ShowWindow(
            Texts.Of("Windows/Add Friend"), Texts.Of("Windows/User has been added to your friendslist"), priority: WindowPriority.Alert);
        RaiseEvent_FriendAdded(id);
    }

    /// <summary>Asks the player first. The callback runs when he is a friend no more.</summary>
    public static void RemoveFriend(string id, string? name, Action? onRemoved = null) => TextWindow.ShowWindow(
        Texts.Of("Windows/Remove Friend"),
        Texts.Of("Windows/Remove {name} from friendslist?", ("name", RichText.Marked(name))),
        [
            new(Texts.Of("Windows/Close"), isClose: true),
            new(Texts.Of("Windows/Delete"), () => AwaitedAnswer.Ask((done, failed) => BAASManager.Instance.RemoveFriend(id, done, failed), () =>
            {
                RaiseEvent_FriendRemoved(id);
                onRemoved?.Invoke();
            })),
        ]);
}
