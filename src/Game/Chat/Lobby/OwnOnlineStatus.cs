namespace Quarvel.Corvane.Chat;

/// <summary>Tells the others what the player is doing.</summary>
public static class OwnOnlineStatus
{
    /// <summary>What he does as soon as no advertisement covers the game any more; none while there is none.</summary>
    static UserOnlineStatus? afterAds;

    extension(UserOnlineStatus)
    {
        /// <summary>From <see cref="UserOnlineStatus.WatchingAds"/> on, all else is told when the advertisement has ended.</summary>
        public static void SetOnlineStatus(UserOnlineStatus status)
        {
            if (afterAds is not null)
                afterAds = status;
            else
                Tell(status);
            if (status == UserOnlineStatus.WatchingAds)
                afterAds = UserOnlineStatus.Online;
        }

        /// <summary>The advertisement has ended, or none came.</summary>
        public static void SetCachedOnlineStatusAfterWatchingAds()
        {
            var status = afterAds ?? UserOnlineStatus.Online;
            afterAds = null;
            Tell(status);
        }

        /// <summary>Hears from now on what these players do, as <see cref="GlobalChatManager.OnFriendOnlineStatusChanged"/> tells.</summary>
        public static void RegisterPresenceForUsers(IReadOnlyList<string> userIds)
        {
            if (GlobalChatManager.IsAvailable)
                GlobalChatManager.Instance.ListenTo(userIds);
        }
    }

    static void Tell(UserOnlineStatus status)
    {
        if (GlobalChatManager.IsAvailable)
            GlobalChatManager.Instance.SetUserOnlineStatus(status);
    }
}
