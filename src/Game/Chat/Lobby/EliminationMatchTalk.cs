namespace Quarvel.Corvane.Chat;

/// <summary>What the players of a knockout tournament tell each other of it: the part of <see cref="EliminationMatchSettings"/> that talks.</summary>
public static class EliminationMatchTalk
{
    internal const string InTournament = "rejection_already_playing_match";

    /// <summary>The questions that the player has still to answer, by who asks. A host may ask again and again.</summary>
    static (string Host, string Question, WindowData Window)[] open = [];

    /// <summary>The player has accepted an invitation, and should come where he waits for the others.</summary>
    public static event Action? OnMatchAccepted;

    extension(EliminationMatchSettings)
    {
        /// <summary>Asks the player whether he takes part. An invitation that says nothing readable, or to no known size, is none.</summary>
        public static void HandleEliminationMatchInvitation(ChatMessage invitation)
        {
            if (invitation.PlayerData is not { Id: { } hostId } host || !Json.TryReadRecord(invitation.Message, out var told))
                return;
            var match = new EliminationMatchData(told);
            if (!match.HasKnownSize)
                return;
            match.AddParticipant(host);
            var question = Texts.Of(
                "Windows/desc_elimination_match_invitation", ("playerCount", RichText.Marked($"{match.MaxParticipants}")),
                ("hostName", RichText.Marked(host.Name)),
                ("fleetType", RichText.Marked(LocalizeHelper.Localize(match.GameRules.FleetSetupType))),
                ("ruleType", RichText.Marked(LocalizeHelper.Localize(match.GameRules.RuleType, LocalizeType.Name))));
            var earlier = Array.Find(open, asked => asked.Host == hostId);
            if (earlier.Question == question)
                return;
            if (earlier.Window is not null)
                WindowManager.TakeBack(earlier.Window); // the rules have changed
            var window = TextWindow.ShowWindow(
                Texts.Of("Windows/Elimination Match Invitation"), question,
                [
                    new(Texts.Of("Windows/No"), () => Decline(hostId), isClose: true),
                    new(Texts.Of("Windows/Accept"), () => Accept(match, hostId)),
                ], priority: WindowPriority.Alert);
            window.LockBackground();
            window.Over += () => open = Array.FindAll(open, asked => asked.Window != window);
            open = [.. open, (hostId, question, window)];
        }

        /// <summary>Makes the tournament of an invitation the current one.</summary>
        public static void AcceptMatch(EliminationMatchData matchData)
        {
            EliminationMatchData.Current = matchData;
            EliminationMatchData.SaveCurrent();
            OnMatchAccepted?.Invoke();
        }

        /// <summary>Somebody whom this player has invited takes part. Who was removed meanwhile, or never asked, does not.</summary>
        public static void HandleEliminationMatchInvitationAcception(ChatMessage acception)
        {
            if (acception.ReceiverId is not { } guest || EliminationMatchData.Current is not { } match || !match.HasParticipant(guest))
                return;
            match.InvitedPlayersIds.Remove(guest);
            if (!match.ReadyPlayersIds.Contains(guest))
                match.ReadyPlayersIds.Add(guest);
        }

        /// <summary>The host who was awaited goes on without this player. Anybody else has only declined an invitation.</summary>
        public static void HandleEliminationMatchInvitationDecline(ChatMessage message)
        {
            if (Array.Find(open, asked => asked.Host == message.ReceiverId).Window is { } question)
                WindowManager.TakeBack(question);
            if (EliminationMatchData.Current is not { HostPlayerData: { } host } match || !match.IsPreparedBy(message.ReceiverId))
                return;
            EliminationMatchSettings.ForgetCurrent();
            Notices.Show(Texts.Of("Tournaments/{name} goes on without you.", ("name", RichText.Marked(host.Name))), Icon.Trophy);
        }

        public static void RaiseUpdatedMatchStateInfo(ChatMessage message)
        {
            if (Json.TryReadRecord(message.Message, out var told))
                EliminationMatchSettings.RaiseEvent_UpdatedMatchStateInfo(
                    told.GetValueOrDefault("matchId") as string, told.GetValueOrDefault("ownerId") as string);
        }
    }

    static void Decline(string host)
    {
        GlobalChatManager.Instance.SendEliminationMatchInvitationDecline(host);
        if (EliminationMatchData.Current?.IsPreparedBy(host) == true)
            EliminationMatchSettings.ForgetCurrent(); // he had said yes to other rules
    }

    /// <summary>Nobody is in two: who has asked as well hears so, and a tournament that is over for the player gives way.</summary>
    static void Accept(EliminationMatchData match, string host)
    {
        if (EliminationMatchData.Current is { MatchId.Length: > 0 } current)
        {
            if (!current.CanLeave)
            {
                GlobalChatManager.Instance.SendEliminationMatchInvitationRejectionBySystem(host, InTournament);
                ErrorWindow.ShowWindow(Texts.Of("Tournaments/You are in a tournament already."));
                return;
            }
            EliminationMatchSettings.LeaveMatch();
        }
        else if (EliminationMatchData.Current is { IsHost: true } draft)
            draft.ReadyPlayersIds.ForEach(GlobalChatManager.Instance.SendEliminationMatchInvitationDecline); // who would wait for him
        foreach (var other in Array.FindAll(open, asked => asked.Host != host))
        {
            WindowManager.TakeBack(other.Window);
            GlobalChatManager.Instance.SendEliminationMatchInvitationRejectionBySystem(other.Host, InTournament);
        }
        GlobalChatManager.Instance.SendEliminationMatchInvitationAcception(host);
        EliminationMatchSettings.AcceptMatch(match);
    }
}
