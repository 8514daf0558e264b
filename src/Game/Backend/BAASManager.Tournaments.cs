namespace Quarvel.Corvane;

/// <summary>Knockout tournaments. Screens ask through <see cref="EliminationMatchSettings"/>, which also keeps what they answer.</summary>
public abstract partial class BAASManager
{
    public virtual void GetPublicEliminationMatches(Action<GetPublicEliminationMatches.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Waits for others in a public tournament. Who else comes and goes, the server tells by itself.</summary>
    public virtual void ParticipateInMatchmaking(
        string matchmakingId, Record profileSummary, Action<ParticipateInMatchmaking.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void CancelEliminationMatchmaking(string matchmakingId, Action<Record> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <param name="matchData">The tournament without its participants, the first round drawn.</param>
    public virtual void CreateEliminationMatch(
        IReadOnlyList<string> playerIds, Record matchData, Action<CreateEliminationMatch.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>With <see cref="Reason.NoSuchTournament"/> it is gone, or not this player's. Any other failure may pass.</summary>
    public virtual void GetEliminationMatch(
        string matchId, string? ownerId, Action<GetEliminationMatch.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void KickPlayerFromEliminationMatch(
        KickPlayerFromEliminationMatch kick, Action<KickPlayerFromEliminationMatch.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);
    public virtual void AbandonEliminationMatch(AbandonEliminationMatch game, Action<Record> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Hears the tournaments' lobby, and finds the tournament in which the player still has a game.</summary>
    public virtual void SubscribeToEliminationMatchChannels(
        IReadOnlyList<string> channels, string? previousMatchId, Action<SubscribeToEliminationMatchChannels.Answer> onSuccess,
        Action<ErrorDetails> onError) =>
        Refuse(onError);
}
