namespace Quarvel.Corvane.Chat;

/// <summary>
/// One player challenges another, who says yes or no; then <see cref="FriendMatch"/> brings both to the rules. Here stands what the challenger
/// does, and in <c>GlobalChatManager.Challenged.cs</c> what the other one does. Each wait ends within a minute, and its player hears why.
/// </summary>
public sealed partial class GlobalChatManager
{
    /// <summary>Seconds until the same player can be challenged again. So long a challenge waits for its answer, too.</summary>
    public const int PWF_RECHALLENGE_LOCK = 60;

    /// <summary>For the last click of the challenger, while the other one waits.</summary>
    const double SecondsToStart = 25;

    /// <summary>Versions below it answer each other in another way.</summary>
    const string LowestVersion = "2.1.910";
    readonly Dictionary<string, SentChallenge> sentChallenges = [];

    /// <summary>A challenge of the player's has its answer, or comes to nothing. Raised with the other one's id.</summary>
    public static event Action<string>? OnSentChallengeOver;

    /// <summary>The player who has said yes, and the window that lets this one begin.</summary>
    (string Opponent, string? Name, WindowData Window)? ready;

    /// <summary>
    /// Whether the player is with somebody, or on his way there. Against the computer he can be challenged, but not in his first lesson.
    /// </summary>
    bool IsTaken => CorvaneNetworkManager.IsAvailable || TutorialManager.IsTutorialRunning
        || ready is not null || ChallengeAcceptedOpponentId is not null
        || (GameStateManager.IsAvailable && GameSetup.IsAvailable && GameSetup.Instance.GameType != GameType.SinglePlayer);

    /// <summary>The status is what the challenger sees of the other one.</summary>
    public void SendChallengeInvitation(string userName, string userId, string languageCode, UserOnlineStatus userOnlineState)
    {
        if (userId.Length == 0 || userId == Profile.UniqueId)
            return;
        if (FindSent(userId) is { } earlier)
        {
            var text = string.Create(
                Localization.Current.Culture, $"{Texts.Of("Windows/please wait ...")} {PWF_RECHALLENGE_LOCK - earlier.Age.TotalSeconds:N1} s");
            if (GlobalChatIsDisabled)
                ErrorWindow.ShowWindow(text);
            else
                Tell(text);
            return;
        }
        var invitation = ChatMessage.CreateChallengeInvitation(userId);
        invitation.ReceiverName = userName;
        var challenge = sentChallenges[userId] = new SentChallenge(invitation);
        // A stranger's absence may be a short one; of a friend the player sees when he is back.
        if (userOnlineState == UserOnlineStatus.Playing || (userOnlineState == UserOnlineStatus.Away && FriendsList.HasFriend(userId)))
        {
            TextWindow.ShowWindow(Texts.Of("Social/Challenge Invitation"), Texts.Of("Social/Your opponent seems to be busy."));
            return;
        }
        challenge.AwaitsAnswer = true;
        Connect(null);
        SendPrivateChatMessage(userId, invitation);
        BAASManager.Instance.SendChallengeInvitationPushNotification(
            userId, languageCode, () => End(userId, "System/rejection_blocked_by_user"));
        ListenTo([userId]);
        After(PWF_RECHALLENGE_LOCK, () =>
        {
            if (challenge.AwaitsAnswer)
                End(userId, "Social/{name} does not answer.");
        });
        RaiseChallengeInvitationSend(invitation);
    }

    /// <summary>Whether this player has still to answer a challenge.</summary>
    public bool IsChallenged(string userId) => FindSent(userId) is { AwaitsAnswer: true };

    /// <summary>The challenge that was sent to this player, while he can't be challenged again.</summary>
    public ChatMessage? GetSentInvitation(string userId) => FindSent(userId)?.Invitation;

    /// <summary>The other one has said yes, and this player does not come.</summary>
    public void SendChallengeAcceptionDecline(string userId)
    {
        var message = ChatMessage.CreateChallengeAcceptionDecline(userId);
        SendPrivateChatMessage(userId, message);
        RaiseChallengeInvitationAcceptionDeclineSent(message);
    }

    public void SendStartGamePermission(string userId, string roomName) =>
        SendPrivateChatMessage(userId, ChatMessage.CreateStartGamePermission(userId, roomName));

    void ListenToChallenges(bool isListening)
    {
        OnChallengeInvitationAcceptionReceived -= OnChallengeAcceptionReceived;
        OnChallengeInvitationDeclineReceived -= OnChallengeDeclineReceived;
        OnChallengeGameStartPermissionReceived -= OnStartGamePermissionReceived;
        OnChallengeInvitationAcceptionDeclineReceived -= OnChallengeAcceptionDeclineReceived;
        OnFriendOnlineStatusChanged -= OnChallengeActiveFriendOnlineStatusChanged;
        if (!isListening)
            return;
        OnChallengeInvitationAcceptionReceived += OnChallengeAcceptionReceived;
        OnChallengeInvitationDeclineReceived += OnChallengeDeclineReceived;
        OnChallengeGameStartPermissionReceived += OnStartGamePermissionReceived;
        OnChallengeInvitationAcceptionDeclineReceived += OnChallengeAcceptionDeclineReceived;
        OnFriendOnlineStatusChanged += OnChallengeActiveFriendOnlineStatusChanged;
    }

    void ForgetChallenges()
    {
        sentChallenges.Clear();
        ready = null;
        ForgetReceived();
    }

    SentChallenge? FindSent(string userId)
    {
        if (sentChallenges.TryGetValue(userId, out var sent) && sent.Age.TotalSeconds > PWF_RECHALLENGE_LOCK)
            sentChallenges.Remove(userId);
        return sentChallenges.GetValueOrDefault(userId);
    }

    /// <summary>Only who was challenged, and in time, can say yes.</summary>
    void OnChallengeAcceptionReceived(ChatMessage message)
    {
        var opponent = message.ReceiverId!;
        var wasAsked = FindSent(opponent) is { AwaitsAnswer: true };
        if (wasAsked && VersionOf(message) < QVHelper.GetIntAppVersion(LowestVersion))
        {
            SendChallengeInvitationDeclineByIncompatibleVersions(opponent);
            End(opponent, "System/opponent's version is too low. should be {version}");
            return;
        }
        if (!wasAsked || IsTaken)
        {
            SendChallengeAcceptionDecline(opponent);
            return;
        }
        sentChallenges.Remove(opponent);
        OnSentChallengeOver?.Invoke(opponent);
        var window = TextWindow.ShowWindow(
            Texts.Of("Social/Challenge"), Texts.Of("Social/{name} accepts your challenge", ("name", MarkName(message))),
            [new(Texts.Of("Windows/Abort"), isClose: true), new(Texts.Of("START"), () => Begin(opponent))], priority: WindowPriority.Alert);
        window.LockBackground();
        ready = (opponent, message.PlayerData?.Name, window);
        // However it has ended, the button has had its turn by then.
        window.Over += () => After(0, () => CallOff(window));
        After(SecondsToStart, () =>
        {
            if (CallOff(window))
                Tell(Texts.Of("Social/The challenge has ended."));
        });
    }

    void Begin(string opponent)
    {
        ready = null;
        var room = CorvaneNetworkManager.GetPlayWithFriendsRoomName(opponent);
        FriendMatch.Host(
            opponent, room, () => SendStartGamePermission(opponent, room), () => SendChallengeAcceptionDecline(opponent));
    }

    /// <summary>False when he has begun, or could not any more.</summary>
    bool CallOff(WindowData window)
    {
        if (ready is not { } waiting || waiting.Window != window)
            return false;
        ready = null;
        WindowManager.TakeBack(window);
        SendChallengeAcceptionDecline(waiting.Opponent);
        return true;
    }

    /// <summary>The version that he asks for stands in the game's own words, so it is nothing but one.</summary>
    void OnChallengeDeclineReceived(ChatMessage message) => End(message.ReceiverId!, message.ChatMessageType switch
    {
        ChatMessageType.ChallengeInvitationDecline => "Social/{name} rejected your invitation",
        ChatMessageType.ChallengeInvitationDeclinedByIncompatibleVersions => "Social/your version is too low. should be {version}",
        _ => "System/rejection_blocked_by_user",
    }, Version.TryParse(message.Message, out var wanted) ? $"{wanted}" : null);

    /// <summary>
    /// Nothing comes of a challenge. Only the first who says so is heard; false for the next ones. Who is busy is left in peace for the rest of the
    /// minute.
    /// </summary>
    bool End(string opponent, string why, string? version = null, bool isBusy = false)
    {
        if (!TryEnd(opponent, isBusy, out var name))
            return false;
        Tell(Texts.Of(why, ("name", name), ("version", version ?? LowestVersion)));
        return true;
    }

    /// <summary>The server has not handed a challenge on.</summary>
    internal void EndUnsent(string opponent, string why)
    {
        if (TryEnd(opponent, isBusy: false, out _))
            Tell(why);
    }

    bool TryEnd(string opponent, bool isBusy, out string? name)
    {
        name = null;
        if (ready is { } waiting && waiting.Opponent == opponent)
        {
            (ready, name) = (null, waiting.Name);
            WindowManager.TakeBack(waiting.Window);
        }
        else if (sentChallenges.GetValueOrDefault(opponent) is { AwaitsAnswer: true } sent)
        {
            sent.AwaitsAnswer = false;
            if (!isBusy)
                sentChallenges.Remove(opponent);
            name = sent.Invitation.ReceiverName;
        }
        else
            return false;
        OnSentChallengeOver?.Invoke(opponent);
        return true;
    }

    /// <summary>Between the words of a chat, or at the screen's edge while there is none.</summary>
    static void Tell(string text)
    {
        if (OnSystemNotificationReceived is null)
            Notices.Show(text, Icon.Target);
        else
            RaiseSystemNotificationReceived(ChatMessage.CreateChatMessage(ChatMessageType.SystemNotification, text, null));
    }

    static int VersionOf(ChatMessage message) => QVHelper.GetIntAppVersion(message.PlayerData?.AppVersion ?? "");
    static RichText MarkName(ChatMessage message) => RichText.Marked(message.PlayerData?.Name);
}
