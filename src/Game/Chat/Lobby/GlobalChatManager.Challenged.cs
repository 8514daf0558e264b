/*
 * Takes a challenge from another player through to a game or a refusal.
 * HandleChallengeInvitationReceived filters what arrives, AddReceivedChallenge keeps it for a
 * minute, and SendChallengeInvitationAcception turns one into a wait, during which
 * ChallengeAcceptedOpponentId is set. EndWait closes that wait, be it for the room's name, a
 * refusal, a change of status, the timer or the player's own abort. ListenToChallenges must have
 * subscribed the handlers, or neither room nor refusal reaches the wait.
 */
namespace Quarvel.Corvane.Chat;

public sealed partial class GlobalChatManager
{
    /// <summary>Seconds for the challenger to begin and to open his room.</summary>
    const double SecondsToWait = 50;

    /// <summary>Older versions know no other answer than no.</summary>
    const string LowestVersionThatReadsWhy = "2.1.4";
    /// <summary>
    /// Keyed by the challenger's id. Entries leave through RemoveReceivedMessage, so that
    /// OnReceivedChallengeOver is raised for each.
    /// </summary>
    readonly Dictionary<string, ChatMessage> receivedChallenges = [];
    Routine? waitForStart;
    /// <summary>
    /// Outlives EndWait, so RefuseWait can still name the opponent once the wait is over.
    /// </summary>
    string? acceptedName;

    /// <summary>A challenge needs no answer any more. Raised with the challenger's id.</summary>
    public static event Action<string>? OnReceivedChallengeOver;

    /// <summary>Whose challenge the player has accepted, while he waits for the room.</summary>
    public string? ChallengeAcceptedOpponentId { get; private set; }

    /// <summary>Refuses by itself what the player need not be asked, and raises <see cref="OnChallengeInvitationReceived"/> with the rest.</summary>
    public static void HandleChallengeInvitationReceived(ChatMessage message)
    {
        if (message.PlayerData?.Id is not { Length: > 0 } challenger)
            return;
        var chat = Instance;
        // With the ids "a1" and "b2", a1 stops here and keeps his own challenge, while b2 drops
        // his and goes on to be asked. An ordinal comparison gives both sides opposite results,
        // whatever their culture.
        if (chat.FindSent(challenger) is { AwaitsAnswer: true })
        {
            // Each wants to play with the other. Only one of them is asked.
            if (string.CompareOrdinal(Profile.UniqueId, challenger) < 0)
                return;
            chat.sentChallenges.Remove(challenger);
        }
        // The order decides which reason is sent: a block goes before the rest, and the lower
        // version bound before the higher one, which would catch the oldest versions too. Without
        // a listener nobody could ask the player, so the challenger hears busy instead of waiting
        // out his minute.
        if (Blacklist.HasUser(challenger))
            chat.SendChallengeInvitationDeclineByBlock(challenger);
        else if (VersionOf(message) < QVHelper.GetIntAppVersion(LowestVersionThatReadsWhy))
            chat.SendChallengeInvitationDecline(challenger);
        else if (VersionOf(message) < QVHelper.GetIntAppVersion(LowestVersion))
            chat.SendChallengeInvitationDeclineByIncompatibleVersions(challenger);
        else if (chat.IsTaken || OnChallengeInvitationReceived is null)
            chat.SendChallengeInvitationDeclineByUserIsBusy(challenger);
        else
            OnChallengeInvitationReceived(message);
    }

    /// <summary>The first one of each player counts, until it is answered, taken back or too old.</summary>
    public void AddReceivedChallenge(ChatMessage message)
    {
        if (message.PlayerData?.Id is not { } challenger || !receivedChallenges.TryAdd(challenger, message))
            return;
        ListenTo([challenger]);
        After(PWF_RECHALLENGE_LOCK, () =>
        {
            // Within the minute this challenge may have been answered and a newer one from the
            // same player stored; the old timer must leave that one alone.
            if (receivedChallenges.GetValueOrDefault(challenger) == message)
                RemoveReceivedMessage(challenger);
        });
    }

    /// <summary>Those that still need an answer.</summary>
    public IReadOnlyList<ChatMessage> ReceivedChallenges => [.. receivedChallenges.Values];

    public bool HasReceivedChallenge(string? playerId) => playerId is not null && receivedChallenges.ContainsKey(playerId);

    public void RemoveReceivedMessage(string playerId)
    {
        if (receivedChallenges.Remove(playerId))
            OnReceivedChallengeOver?.Invoke(playerId);
    }

    /// <summary>The player waits for the challenger, who may be gone or have found somebody else.</summary>
    public void SendChallengeInvitationAcception(string userId)
    {
        var name = receivedChallenges.GetValueOrDefault(userId)?.PlayerData?.Name;
        RemoveReceivedMessage(userId);
        // Offline does not refuse here, as GetUserOnlineStatus also returns it while subManager is
        // null.
        if (GetUserOnlineStatus(userId) is UserOnlineStatus.Playing or UserOnlineStatus.Away)
        {
            RefuseWait("Social/Your opponent seems to be busy.");
            return;
        }
        foreach (var other in receivedChallenges.Keys.ToArray())
        {
            RemoveReceivedMessage(other);
            SendChallengeInvitationDeclineByUserIsBusy(other);
        }
        (ChallengeAcceptedOpponentId, acceptedName) = (userId, name);
        ProgressIndicatorWindow.ShowWindow(Texts.Of("Windows/Connecting to {name} ...", ("name", name)), null, () =>
        {
            EndWait();
            SendChallengeInvitationDecline(userId);
        });
        // The challenger has 25 of these 50 seconds to press START, which leaves about 25 for
        // opening his room.
        waitForStart = After(SecondsToWait, () => RefuseWait("Social/The challenge has ended."));
        // Sent only once the id and the timer are set, because the replies are checked against
        // ChallengeAcceptedOpponentId.
        SendPrivateChatMessage(userId, ChatMessage.CreateChallengeAcception(userId));
        ListenTo([userId]);
    }

    public void SendChallengeInvitationDecline(string userId) => Refuse(userId, ChatMessageType.ChallengeInvitationDecline);
    public void SendChallengeInvitationDeclineByBlock(string userId) => Refuse(userId, ChatMessageType.ChallengeInvitationDeclinedByBlock);
    public void SendChallengeInvitationDeclineByUserIsBusy(string userId) => Refuse(userId, ChatMessageType.SystemNotificationUserIsBusy);
    public void SendChallengeInvitationDeclineByIncompatibleVersions(string userId) =>
        Refuse(userId, ChatMessageType.ChallengeInvitationDeclinedByIncompatibleVersions, LowestVersion);

    /// <summary>
    /// Only the refusal for versions carries a message; the challenger's OnChallengeDeclineReceived
    /// parses it as the version to show.
    /// </summary>
    void Refuse(string userId, ChatMessageType type, string? message = null)
    {
        var decline = ChatMessage.CreateChallengeInvitationDecline(userId);
        (decline.ChatMessageType, decline.Message) = (type, message);
        SendPrivateChatMessage(userId, decline);
    }

    /// <summary>
    /// Message holds the room's name. EndWait comes before Join, so that the timer can't report an
    /// ended challenge while the player is on his way.
    /// </summary>
    void OnStartGamePermissionReceived(ChatMessage message)
    {
        var challenger = message.ReceiverId!;
        if (challenger != ChallengeAcceptedOpponentId || message.Message is not { Length: > 0 } room)
        {
            Host.Current.Log.Warning("Somebody has opened a room whose challenge was not accepted.");
            return;
        }
        EndWait();
        FriendMatch.Join(challenger, message.PlayerData?.Name, room);
    }

    void OnChallengeAcceptionDeclineReceived(ChatMessage message)
    {
        if (message.ReceiverId == ChallengeAcceptedOpponentId)
            RefuseWait("Social/The challenge has ended.");
    }

    /// <summary>Follows both: whom the player has challenged, and who has challenged him.</summary>
    void OnChallengeActiveFriendOnlineStatusChanged(string player, UserOnlineStatus status)
    {
        // Playing ends only the wait for an accepted challenger; Offline also drops the open
        // challenges in both directions. Away changes nothing.
        var isGone = status == UserOnlineStatus.Offline;
        if (player == ChallengeAcceptedOpponentId && (isGone || status == UserOnlineStatus.Playing))
            RefuseWait(isGone ? "Social/{name} is not there." : "Social/Your opponent seems to be busy.");
        if (!isGone)
            return;
        RemoveReceivedMessage(player);
        End(player, "Social/{name} is not there.");
    }

    void RefuseWait(string why)
    {
        EndWait();
        TextWindow.ShowWindow(Texts.Of("System/Connection refused!"), Texts.Of(why, ("name", acceptedName)));
    }

    void EndWait()
    {
        // Makes a second call do nothing, and leaves alone a progress window that was opened for
        // something else.
        if (ChallengeAcceptedOpponentId is null)
            return;
        ChallengeAcceptedOpponentId = null;
        // Otherwise the old timer would cut a later wait short: after an accept at 0 s and an
        // abort at 10 s, a wait begun at 20 s would end at 50 s, after only 30.
        waitForStart?.Stop();
        ProgressIndicatorWindow.Close(instantly: true);
    }

    void ForgetReceived()
    {
        EndWait();
        foreach (var challenger in receivedChallenges.Keys.ToArray())
            RemoveReceivedMessage(challenger);
    }
}
