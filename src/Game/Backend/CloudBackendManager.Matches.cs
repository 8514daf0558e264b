/*
 * Sends match results and related requests to the server, and hands what comes back to the shared
 * answers before the caller hears of it. Reported matches go through one sender; a disconnected
 * opponent and an unfinished rated match are also handed to it, as a call to make in its
 * SendBefore. Tickets, offline scores and replays go out directly. Callers therefore find
 * standing, matches and balances already updated in their success callback.
 */
using Brinewake.Line;

namespace Quarvel.Corvane;

/// <summary>Matches, and what went wrong with them.</summary>
public sealed partial class CloudBackendManager
{
    MatchCallSender? sender;
    /// <summary>
    /// Made at first use, because a field initialiser could not pass this instance along. Later
    /// calls get the same sender, so whatever it holds is shared by them.
    /// </summary>
    MatchCallSender Sender => sender ??= new MatchCallSender(this, line);

    public override void ReportMatch(MatchCall call, Action onSuccess, Action<ErrorDetails> onError) => Sender.Send(call, onSuccess, onError);
    public override void ReportMatches() => Sender.SendNext();

    public override RoomSeat? TakeSeat() => new(line);
    public override IServerLine Line => line;

    /// <summary>
    /// The same onError goes to the sender and to the call inside, so a failure of either reaches
    /// the caller.
    /// </summary>
    public override void OpponentDisconnectedBeforeGameStart(Record match, Action onSuccess, Action<ErrorDetails> onError) =>
        Sender.SendBefore(() => Call("OpponentDisconnectedBeforeGameStart", match, told =>
        {
            told.Read("currency", balances => Answers.Currencies.ReadInner(balances, "balance"));
            onSuccess();
        }, onError), onError);

    public override void ClaimEventTickets(Action onSuccess, Action<ErrorDetails> onError) =>
        Call("ClaimEventTickets", [], told =>
        {
            Answers.ReadStanding(told);
            Answers.Matches.Read(told);
            onSuccess();
        }, onError);

    public override void GetBattleRatedMatchHistory(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) =>
        LoadSingletonEntity("BattleRatedGamesHistory", entity =>
        {
            // A missing "history" key is an error to the caller, while a key with an empty list is
            // a success with no matches.
            if (entity.ContainsKey("history"))
                onSuccess(new RecordReader(entity).List("history").ConvertAll(Json.AsRecord));
            else
                onError(BackendErrors.Raw("There's no data entry!"));
        }, onError);

    /// <summary>
    /// The caller learns just true or false; the error details are dropped here.
    /// </summary>
    public override void SubmitOfflineScores(Record scores, Action<bool> onResult) =>
        Call("ProcessOfflineScores", new() { ["scores"] = scores }, _ => onResult(true), _ => onResult(false));

    public override void ProcessUnfinishedBattleRatedMatch(
        string reason, Record leaderboardData, Action<bool> onSuccess, Action<ErrorDetails> onError)
    {
        var request = new Record { ["reason"] = reason, ["leaderboardData"] = leaderboardData };
        Sender.SendBefore(() => Call("CheckUnfinishedBattleRatedMatch", request, told =>
        {
            Answers.ReadStanding(told);
            Answers.Matches.Read(told);
            // Presence of the key decides, not its value: "showWindow": false would still give
            // true.
            onSuccess(told.ContainsKey("showWindow"));
        }, onError), onError);
    }

    /// <summary>Only a server that trusts this game takes it.</summary>
    public override void PostScoreToLeaderboardOnBehalfOfPlayer(
        string leaderboardId, int score, string playerId, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(
            "PostScoreForPlayer", new() { ["leaderboardId"] = leaderboardId, ["score"] = (long)score, ["playerId"] = playerId },
            _ => onSuccess(), onError);

    /// <summary>
    /// The caller gets no callback, so a failed upload shows in the log alone.
    /// </summary>
    public override void UploadPlayerReplay(Record replay) =>
        line.Call("SubmitPlayerReplay", Json.Write(replay), static answer =>
        {
            if (!answer.IsGood)
                Host.Current.Log.Warning($"UploadPlayerReplay Error: {ErrorWindow.GetRawErrorMessage(BackendErrors.Of(answer))}");
        });
}
