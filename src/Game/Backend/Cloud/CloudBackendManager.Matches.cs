using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>Matches, and what went wrong with them.</summary>
public sealed partial class CloudBackendManager
{
    MatchCallSender? sender;
    MatchCallSender Sender => sender ??= new MatchCallSender(this);

    public override void ReportMatch(MatchCall call, Action onSuccess, Action<ErrorDetails> onError) => Sender.Send(call, onSuccess, onError);
    public override void ReportMatches() => Sender.SendNext();

    public override RoomSeat? TakeSeat() => new(line);
    public override IServerLine Line => line;

    public override void OpponentDisconnectedBeforeGameStart(string mode, Action onSuccess, Action<ErrorDetails> onError) =>
        Sender.SendBefore(() => Call<OpponentNeverCame, OpponentNeverCame.Answer>(
            new(mode, MatchCalls.Begun), _ => onSuccess(), onError), onError);

    public override void ClaimEventTickets(Action onSuccess, Action<ErrorDetails> onError) =>
        Call<ClaimEventTickets, MatchAnswer>(new(), _ => onSuccess(), onError);

    /// <summary>Of who has not played yet the server has no list, which is no failure.</summary>
    public override void GetBattleRatedMatchHistory(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        Call<ReadEntity, Entity>(new("BattleRatedGamesHistory"), told =>
        {
            if (told.Data is null)
                onSuccess([]);
            else if (Json.TryReadRecord(told.Data?.Text, out var entity))
                onSuccess([.. new RecordReader(entity).List("history").OfType<Record>()]);
            else
                onError(BackendErrors.Raw("There's no data entry!"));
        }, onError);

    public override void ProcessUnfinishedBattleRatedMatch(
        string reason, Record leaderboardData, Action<MatchAnswer> onSuccess, Action<ErrorDetails> onError) =>
        Sender.SendBefore(() => Call<CheckUnfinishedRatedMatch, MatchAnswer>(
            new(reason, leaderboardData, MatchCalls.Begun), onSuccess, onError), onError);

    public override void AskAboutMatch(string room, Action<AskAboutMatch.Answer> onSuccess, Action<ErrorDetails> onError) =>
        Call<AskAboutMatch, AskAboutMatch.Answer>(new(room), onSuccess, onError);

    public override void UploadPlayerReplay(SubmitPlayerReplay replay) =>
        line.Call(replay, static answer =>
        {
            if (!answer.IsGood)
                Host.Current.Log.Warning($"UploadPlayerReplay Error: {ErrorWindow.GetRawErrorMessage(BackendErrors.Of(answer))}");
        });
}
