namespace Quarvel.Corvane.Chat;

/// <summary>Calls a player who is elsewhere when somebody challenges him. A click brings him back.</summary>
public static class ChallengeNotices
{
    /// <summary>Seconds for the line to open.</summary>
    const double LongestWait = 20;

    /// <summary>Outlives the services, which a long absence may start anew.</summary>
    static ChatMessage? clicked;

    /// <summary>Somebody waits for the player: nothing may come between them now.</summary>
    public static bool AwaitsPlayer => clicked is not null
        || (GlobalChatManager.IsAvailable && GlobalChatManager.Instance.ReceivedChallenges.Count > 0);

    extension(PushNotifications)
    {
        /// <summary>For a challenge about which the game asks already.</summary>
        public static void ShowChallenge(ChatMessage challenge) => PushNotifications.Call(
            Texts.Of("Social/push_challenge", ("name", new RichText(challenge.PlayerData?.Name ?? ""))), () => OnClicked(challenge));

        /// <summary>
        /// The server calls beside the message that asks the player. Where the game does not join the talk by itself, only the call arrives.
        /// </summary>
        public static void HandleChallengeInvitationWhileAppIsActiveAndInForeground(Challenge call)
        {
            if (RemoteConfigManager.EnableChatManagerAtStart || GlobalChatManager.Instance.IsConnected)
                return;
            GlobalChatManager.Instance.Connect(null);
            GlobalChatManager.HandleChallengeInvitationReceived(new ChatMessage
            {
                ChatMessageType = ChatMessageType.ChallengeInvitation, ReceiverId = Profile.UniqueId,
                Timestamp = Host.Current.Clock.Now.LocalDateTime,
                PlayerData = new HumanPlayerData { Id = call.From, Name = call.Name, AppVersion = Constants.AppVersion },
            });
        }

        /// <summary>Accepts what was clicked, as soon as one can talk; false when nothing was.</summary>
        public static bool HandleClickedPushNotifications()
        {
            if (clicked is not { PlayerData.Id: { } challenger } challenge)
                return false;
            clicked = null;
            var (isOver, chat) = (false, GlobalChatManager.Instance);
            var wait = ProgressIndicatorWindow.ShowWindowConnect(null, () => isOver = true);
            chat.After(LongestWait, () => End(() => TextWindow.ShowWindow(
                Texts.Of("System/Connection refused!"), Texts.Of("Social/The challenge has ended."))));
            chat.Connect(() => End(() =>
            {
                chat.AddReceivedChallenge(challenge);
                chat.SendChallengeInvitationAcception(challenger);
            }));
            return true;

            void End(Action goOn)
            {
                if (isOver)
                    return;
                isOver = true;
                WindowManager.TakeBack(wait);
                goOn();
            }
        }
    }

    /// <summary>A window behind others asks him already. In one that was minimised his click is the answer.</summary>
    static void OnClicked(ChatMessage challenge)
    {
        var challenger = challenge.PlayerData?.Id;
        if (!GlobalChatManager.IsAvailable || !GlobalChatManager.Instance.HasReceivedChallenge(challenger))
            Notices.Show(Texts.Of("Social/The challenge has ended."), Icon.Target);
        else if (Host.Current.IsMinimised)
        {
            clicked = challenge;
            GlobalChatManager.Instance.RemoveReceivedMessage(challenger!);
        }
    }
}
