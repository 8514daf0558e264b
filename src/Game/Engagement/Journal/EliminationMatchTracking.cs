/*
 * Sends the start and the end of a knockout tournament, and the kicking of a player, to the
 * Tracker through extension methods on it.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>What analytics hear of knockout tournaments.</summary>
public static class EliminationMatchTracking
{
    extension(Tracker tracker)
    {
        public void OnEliminationMatchStarted(EliminationMatchData data) => tracker.Log("ElimMatch_Started", Describe(data));
        public void OnEliminationMatchFinished(EliminationMatchData data) => tracker.Log("ElimMatch_Finished", Describe(data));
        public void OnEliminationMatchKickedPlayer(string playerId) => tracker.Log("ElimMatch_PlayerKicked", ("playerId", playerId));
    }

    /// <summary>
    /// A public match with MaxParticipants of 8 gives players 8 and audience "public".
    /// </summary>
    static (string, object)[] Describe(EliminationMatchData data) =>
        [("players", data.MaxParticipants), ("audience", data.IsPublicMatch ? "public" : "private")];
}
