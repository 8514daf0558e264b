using Brinewake.Server.Content;
using Brinewake.Server.Friends;
using Brinewake.Server.Matches;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Brinewake.Server.Traffic;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Accounts;

sealed partial class PlayerGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, CallCatalogue calls, TimeProvider time, ServerSettings settings,
    ContentFiles content, Farewell farewell, FriendLists friends, MatchScores boards, ILogger<PlayerGrain> log)
    : Owner<PlayerRecord>(PlayerRecord.Kind, databases, commits, time), IPlayer
{
    /// <summary>
    /// So much of a request or an answer weighs as another call: who stores large documents without a pause holds up the commits of all, and
    /// who fetches them fills the memory.
    /// </summary>
    const int LettersOfCall = 50_000;

    /// <summary>So many are noted together in the record, which would else be written with each.</summary>
    const int ChangesNotedAtOnce = 100;

    readonly IDbContextFactory<ServerDatabase> databases = databases;
    readonly Commits commits = commits;
    readonly SaidLately lately = new();
    readonly KnownScores scores = new();
    int changes;
    Allowance allowance = new(settings.CallsAtOnce, settings.CallsEachSecond, time);

    public async Task<Reply> Call(PlayerCall call)
    {
        try
        {
            var reply = await Answer(call);
            allowance.Owe(reply.Text.Length / LettersOfCall);
            return reply;
        }
        catch (Exception exception) when (exception.IsPassing())
        {
            // The process that was called may be another, where the driver's own exception arrives as something unknown.
            throw new NotStoredException($"{FullName} could not be read: {exception.GetBaseException().Message}");
        }
    }

    async Task<Reply> Answer(PlayerCall call)
    {
        if (FindSession(call.Secret) is not { } session)
        {
            if (!IsStored)
            {
                DeactivateOnIdle(); // made-up players take no room
                if (await FindFirstAnswer(call) is { } last)
                    return Reply.Good(last); // the call that ended the profile, whose answer got lost
            }
            return Reply.Refused(StatusCodes.Status403Forbidden, Reason.NoSession, "There is no such session.");
        }
        if (session.HasEnded(Time.GetUtcNow()))
            return Reply.Refused(StatusCodes.Status403Forbidden, Reason.SessionExpired, "The session has expired.");
        if (!allowance.Take(1 + call.Request.Length / LettersOfCall))
            return Reply.Refused(StatusCodes.Status429TooManyRequests, Reason.TooManyCalls, "Too many calls.");
        if (calls.Find(call.Script) is not SignedInCall script)
            return Reply.Refused(StatusCodes.Status404NotFound, Reason.UnknownCall, $"There is no call {call.Script}.");
        var player = new Player(Id, Record, call, Time.GetUtcNow(), databases) { Lately = lately, Scores = scores };
        if (await FindFirstAnswer(call) is { } first)
            return Reply.Good(first.Length > 0 ? first : Number(script, script.Repeat(player)!, Version));
        var today = Record.Changes.At(player.Now);
        var noted = today.Counts.GetValueOrDefault(0);
        if (noted * ChangesNotedAtOnce >= settings.ChangesEachDay)
            return Reply.Refused(StatusCodes.Status429TooManyRequests, Reason.TooManyCalls, "Too many changes in one day.");
        try
        {
            var isNoting = changes >= ChangesNotedAtOnce;
            if (isNoting)
                Record.Changes = today with { Counts = new() { [0] = noted + 1 } };
            var answer = await script.Run(player, call.Request);
            if (player.HasEnded)
                await Erase(database => Book(database, player, call, script, answer));
            else
                await StoreChange(database => Book(database, player, call, script, answer), player.HasWritten, call.Request.Length > LettersOfCall);
            if (isNoting)
                changes -= ChangesNotedAtOnce;
            if (player.HasEndedSessions)
                await ExamineLine();
            player.TellAfterwards();
            if (player.ToOtherDevices is { } news)
                TellDevices((int)news.Kind, news.Text, call.Secret);
            return Reply.Good(Number(script, answer, Version)) with { Topics = player.Topics };
        }
        catch (Exception exception)
        {
            await Load(); // also when somebody else could not store his part: what this one has changed is only half of it
            if (exception is NotStoredException or OrleansException or TimeoutException || exception.IsPassing())
                throw; // somebody whom the script asked has lost his place, or the database; the whole call is made again
            return Explain(exception, call);
        }
        finally
        {
            player.Close();
        }
    }

    async Task<string?> FindFirstAnswer(PlayerCall call)
    {
        if (call.Id is null)
            return null;
        await using var database = await databases.CreateDbContextAsync();
        return await database.Bookings.Where(row => row.Player == Id && row.Script == call.Script && row.Id == call.Id)
            .Select(static row => row.Answer).FirstOrDefaultAsync();
    }

    void Book(ServerDatabase database, Player player, PlayerCall call, SignedInCall script, string answer)
    {
        player.StoreAlongside(database);
        if (call.Id is not null)
        {
            changes++;
            database.Bookings.Add(new Booking
            {
                Player = Id, Script = call.Script, Id = call.Id,
                Answer = script.Repeat(player) is null ? Number(script, answer, Version + 1) : "",
                At = player.Now.ToUnixTimeMilliseconds(),
            });
        }
    }

    /// <summary>
    /// Says in the answer from which version of the record it is, for whoever gets it late. A long one brings documents, and another copy of it
    /// would fill the memory.
    /// </summary>
    static string Number(SignedInCall script, string answer, long version)
    {
        if (!script.IsNumbered || answer.Length > LettersOfCall)
            return answer;
        var members = answer[1..^1];
        return FormattableString.Invariant($"{{{members}{(members.Length > 0 ? "," : "")}\"{Protocol.RecordVersion}\":{version}}}");
    }

    Reply Explain(Exception exception, PlayerCall call)
    {
        switch (exception)
        {
            case Refusal refusal:
                return Reply.Refused(refusal.Status, refusal.Reason, refusal.Message);
            case FormatException:
                return Reply.Refused(StatusCodes.Status400BadRequest, Reason.DamagedRequest, exception.Message);
            default:
                log.LogError(exception, "{Script} failed for {Player}", call.Script, Id);
                return Reply.Refused(StatusCodes.Status500InternalServerError, Reason.Failed, "The server made a mistake.");
        }
    }
}
