namespace Quarvel.Corvane;

public sealed partial class CloudBackendManager
{
    public override void GetPublicEliminationMatches(
        Action<GetPublicEliminationMatches.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Call<GetPublicEliminationMatches, GetPublicEliminationMatches.Answer>(new(Constants.AppVersion), onSuccess, onError);

    public override void ParticipateInMatchmaking(
        string matchmakingId, Record profileSummary, Action<ParticipateInMatchmaking.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Call<ParticipateInMatchmaking, ParticipateInMatchmaking.Answer>(
            new(matchmakingId, profileSummary, Constants.AppVersion), onSuccess, onError);

    public override void CancelEliminationMatchmaking(string matchmakingId, Action<Record> onSuccess, Action<ErrorDetails> onError) =>
        Call<CancelEliminationMatchmaking, CancelEliminationMatchmaking.Answer>(
            new(matchmakingId, Constants.AppVersion), told => onSuccess(told.Matchmaking), onError);

    public override void CreateEliminationMatch(
        IReadOnlyList<string> playerIds, Record matchData, Action<CreateEliminationMatch.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Call<CreateEliminationMatch, CreateEliminationMatch.Answer>(
            new([.. playerIds.Select(static id => new CreateEliminationMatch.PlayerName(id))], matchData), onSuccess, onError);

    public override void GetEliminationMatch(
        string matchId, string? ownerId, Action<GetEliminationMatch.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Call<GetEliminationMatch, GetEliminationMatch.Answer>(new(matchId, ownerId), onSuccess, onError);

    public override void KickPlayerFromEliminationMatch(
        KickPlayerFromEliminationMatch kick, Action<KickPlayerFromEliminationMatch.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Call(kick, onSuccess, onError);

    public override void AbandonEliminationMatch(AbandonEliminationMatch game, Action<Record> onSuccess, Action<ErrorDetails> onError) =>
        Call<AbandonEliminationMatch, AbandonEliminationMatch.Answer>(game, told => onSuccess(told.Match), onError);

    public override void SubscribeToEliminationMatchChannels(
        IReadOnlyList<string> channels, string? previousMatchId, Action<SubscribeToEliminationMatchChannels.Answer> onSuccess,
        Action<ErrorDetails> onError) =>
        Call<SubscribeToEliminationMatchChannels, SubscribeToEliminationMatchChannels.Answer>(
            new([.. channels], previousMatchId), onSuccess, onError);
}
