namespace Quarvel.Corvane.Interface;

/// <summary>
/// Whom the host has asked into his tournament, and who has said no. It outlives the view, which is made anew when the window turns. Who has said
/// yes stands in the tournament itself.
/// </summary>
public static class EliminationMatchInvitations
{
    /// <summary>Who has not answered by then can be asked again.</summary>
    const double SecondsToAnswer = 10;

    /// <summary>What a device or the server answers by itself, as the host reads it.</summary>
    static readonly string[] reasons =
    [
        "rejection_already_playing_match", "rejection_blocked_by_user", "rejection_incompatible_version", "rejection_user_not_able",
        "You invited this player a moment ago.",
    ];

    static IReadOnlyDictionary<string, string> refusals = new Dictionary<string, string>();
    static TimeSpan? openAgainAt;

    /// <summary>Somebody has answered, or his time is over.</summary>
    public static event Action? Changed;

    /// <summary>Why somebody does not come; none while he may.</summary>
    public static string? GetRefusal(string? playerId) => refusals.GetValueOrDefault(playerId ?? "");

    /// <summary>Asks all who are free and have not been asked. False when there is nobody, or no way to him.</summary>
    public static bool Invite()
    {
        if (EliminationMatchData.Current is not { HostPlayerData: { } host } match)
            return false;
        Listen();
        var guests = match.GetOtherParticipantsIds().FindAll(id =>
            !match.InvitedPlayersIds.Contains(id) && !match.ReadyPlayersIds.Contains(id) && IsFree(id));
        var isSent = guests.Count > 0
            && GlobalChatManager.Instance.SendEliminationMatchInvitations(match.GetShortenedCopy().ToDictionary(), host, guests);
        if (isSent)
        {
            match.InvitedPlayersIds.AddRange(guests);
            refusals = refusals.Where(refusal => !guests.Contains(refusal.Key)).ToDictionary();
            openAgainAt = Host.Current.Clock.RealTime + TimeSpan.FromSeconds(SecondsToAnswer);
        }
        Changed?.Invoke();
        return isSent;
    }

    /// <summary>Lets go of those who have not answered in time. Whoever shows the invitations calls it in each frame.</summary>
    public static void Expire()
    {
        if (openAgainAt is not { } time || Host.Current.Clock.RealTime < time)
            return;
        openAgainAt = null;
        EliminationMatchData.Current?.InvitedPlayersIds.Clear();
        Changed?.Invoke();
    }

    /// <summary>The list of participants has changed, or their answers no longer count.</summary>
    public static void RaiseChanged() => Changed?.Invoke();

    /// <summary>For another tournament, or another account.</summary>
    public static void Forget() => (refusals, openAgainAt) = (new Dictionary<string, string>(), null);

    /// <summary>Whoever looks at tournaments would like to play one.</summary>
    static bool IsFree(string id) =>
        GlobalChatManager.Instance.GetUserOnlineStatus(id) is UserOnlineStatus.Online or UserOnlineStatus.EliminationMatchInLobby;

    static void Listen()
    {
        GlobalChatManager.OnEliminationMatchInvitationAcceptionReceived -= OnAccepted;
        GlobalChatManager.OnEliminationMatchInvitationDeclineReceived -= OnDeclined;
        GlobalChatManager.OnEliminationMatchInvitationSystemRejectionReceived -= OnRejected;
        GlobalChatManager.OnEliminationMatchInvitationAcceptionReceived += OnAccepted;
        GlobalChatManager.OnEliminationMatchInvitationDeclineReceived += OnDeclined;
        GlobalChatManager.OnEliminationMatchInvitationSystemRejectionReceived += OnRejected;
    }

    static void OnAccepted(ChatMessage answer)
    {
        refusals = refusals.Where(refusal => refusal.Key != answer.ReceiverId).ToDictionary();
        Changed?.Invoke();
    }

    static void OnDeclined(ChatMessage answer) => Refuse(answer.ReceiverId, "Tournaments/does not take part");

    /// <summary>Its words come from another device, so only those that are known are shown.</summary>
    static void OnRejected(ChatMessage answer) =>
        Refuse(answer.ReceiverId, "System/" + (reasons.Contains(answer.Message) ? answer.Message : "rejection_user_not_able"));

    /// <summary>He may have said yes before.</summary>
    static void Refuse(string? playerId, string term)
    {
        if (EliminationMatchData.Current is not { MatchId: null or "" } match || playerId is null || !match.HasParticipant(playerId))
            return;
        match.ReadyPlayersIds.Remove(playerId);
        match.InvitedPlayersIds.Remove(playerId);
        refusals = new Dictionary<string, string>(refusals) { [playerId] = Texts.Of(term) };
        Changed?.Invoke();
    }
}
