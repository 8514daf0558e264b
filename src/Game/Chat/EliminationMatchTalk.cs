namespace Quarvel.Corvane.Chat;

/// <summary>What the players of a knockout tournament tell each other of it: the part of <see cref="EliminationMatchSettings"/> that talks.</summary>
// Waits for tournaments
public static class EliminationMatchTalk
{
    /// <summary>The player has accepted an invitation, and should come where he waits for the others.</summary>
    public static event Action? OnMatchAccepted;

    extension(EliminationMatchSettings)
    {
        /// <summary>Asks the player whether he takes part.</summary>
        public static void HandleEliminationMatchInvitation(ChatMessage invitation) { }

        /// <summary>Makes the tournament of an invitation the current one.</summary>
        public static void AcceptMatch(EliminationMatchData matchData) => OnMatchAccepted?.Invoke();

        /// <summary>Somebody whom this player has invited takes part.</summary>
        public static void HandleEliminationMatchInvitationAcception(ChatMessage acception) { }

        public static void RaiseUpdatedMatchStateInfo(ChatMessage message) { }
    }
}
