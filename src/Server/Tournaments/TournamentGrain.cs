/*
 * Runs one knockout tournament for friends or strangers, from the drawn bracket to its winner or
 * to an end without one. Begin checks the players and stores the record together with a Contender
 * row for each, which ties a player to this tournament. GiveUp and Kick tell the room of the game,
 * let Decide move the opponent on, and then call Change, which raises the version, stores, lets go
 * of the rows of whoever is out and tells the players. Wake, called by TournamentKeeper, makes up
 * for messages that failed and ends or decides what nobody plays any more.
 */
using Brinewake.Server.Brackets;
using Brinewake.Server.Content;
using Brinewake.Server.Messages;
using Brinewake.Server.Players;
using Brinewake.Server.Presence;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tournaments;

sealed partial class TournamentGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, IGrainFactory grains, ContentFiles content, TimeProvider time,
    ILogger<TournamentGrain> log) : Owner<TournamentRecord>(TournamentDoors.Kind, databases, commits, time), ITournament, IBracket
{
    /// <summary>So long somebody who has accepted an invitation waits for its tournament.</summary>
    static readonly TimeSpan acceptedFor = TimeSpan.FromHours(1);

    /// <summary>So long nobody need have played before it ends without a winner.</summary>
    static readonly TimeSpan longestPause = TimeSpan.FromDays(7);

    readonly IDbContextFactory<ServerDatabase> databases = databases;
    /// <summary>
    /// Lives only in memory, so the first Wake of a new activation tells the players again, as does
    /// the first after a failed try.
    /// </summary>
    bool hasTold;
    BracketRecord Bracket => Record.Bracket;
    /// <summary>
    /// Throws while there are no players, so check IsStored or a player's membership before using
    /// it.
    /// </summary>
    string Owner => Record.Players[0];
    /// <summary>
    /// Decide sets IsFinalGame only when it decides the final, so this stays null until then.
    /// </summary>
    string? Winner => Bracket.GetFinalMatchGameStateData() is { IsFinalGame: true } final ? final.WinnerId : null;

    public override async Task OnActivateAsync(CancellationToken cancellation)
    {
        await base.OnActivateAsync(cancellation);
        // Must exist before SetAlarm uses it. Claims that were stored unsettled need the alarm set
        // anew in each activation.
        alarm = new Alarm(this, Time, Judge);
        SetAlarm();
    }

    public async Task<Reply> Begin(TournamentPlan plan)
    {
        // Whoever calls again with the same id, as the waiting list may, gets the running
        // tournament. Without this the players would be refused, since their rows already name a
        // tournament.
        if (IsStored)
            return Show();
        var rows = await FindRows(row => plan.Players.Contains(row.Player));
        var bracket = new BracketRecord(Json.AsRecord(Json.Read(plan.State))) { MatchId = Id, Version = 1 };
        var owner = plan.Players[0];
        var since = Now - (long)acceptedFor.TotalMilliseconds;
        // Comes before anything is written to the record, so a refusal leaves nothing behind.
        if (plan.Players.FirstOrDefault(player => !IsFree(player)) is { } missing)
        {
            DeactivateOnIdle();
            return Reply.Refused(StatusCodes.Status409Conflict, Reason.GuestMissing, $"{missing} does not take part.");
        }
        Record.Players.AddRange(plan.Players);
        Record.Bracket = bracket;
        Record.BegunAt = Record.DecidedAt = Now;
        // Needs the bracket in place, since it reads MaxParticipants: 4 players give one game in
        // round 2 and no round 3, 8 give two games and then one.
        PrepareRounds();
        await Store(database =>
        {
            foreach (var player in plan.Players)
            {
                var before = rows.GetValueOrDefault(player);
                Contenders.Change(before, Contenders.Copy(before, player, owner, Id, Now))(database);
            }
        });
        // The owner is left out here. In a public tournament the waiting list tells him, like all
        // the others, once this returns.
        await TellOthers(owner);
        return Show();

        // A missing row counts as free in a public tournament and for the owner. A guest of
        // friends needs a row that names this owner and was accepted within the hour: 59 minutes
        // ago will do, 61 will not.
        bool IsFree(string player) => rows.GetValueOrDefault(player) is var row && row?.Tournament is null
            && (bracket.IsPublicMatch || player == owner || (row?.Host == owner && row.At >= since));
    }

    public Task<Reply> Show(string player) => Task.FromResult(Record.Players.Contains(player) ? Show() : Missing());

    public async Task<Reply> GiveUp(string player, bool isGone)
    {
        if (!Record.Players.Contains(player))
            return Missing();
        if (player == Owner && !Bracket.IsPublicMatch && !isGone)
            return Reply.Refused(StatusCodes.Status403Forbidden, Reason.DamagedRequest, "The host stays until the end.");
        if (!IsNeeded(player))
            return Show(); // beaten, or the same call again
        // With a game open, the opponent passes at once. Otherwise the player goes into Left, and
        // Decide lets his next opponent pass as soon as that one is known.
        if (Bracket.GetCurrentlyActiveRoundAndGameForPlayer(player) is { Data: { } game } place)
        {
            await FindRoom(place.Round, place.Game).GiveUp(player);
            Decide(place.Round, place.Game, game.OpponentOf(player), WayOut.GaveUp);
        }
        else
            Record.Left.Add(player);
        // Only after the lines above, or IsIn could still choose him as his own successor, and
        // before Change, which would otherwise keep a host of friends tied to the tournament.
        if (player == Owner)
            ReplaceHost();
        await Change(player);
        return Show();
    }

    public async Task<Reply> Kick(string by, string player, (int Round, int Game)? seen)
    {
        if (!Record.Players.Contains(by) || !Record.Players.Contains(player) || by == player)
            return Missing();
        if (Bracket.IsPlayerKickedFromMatch(player))
            return Show();
        // The caller may name the game he saw. If the player has moved on to another since, the
        // call is refused rather than costing him the new game.
        if (Bracket.GetCurrentlyActiveRoundAndGameForPlayer(player) is not { Data: { } game } place
            || (seen is { } meant && meant != (place.Round, place.Game)))
            return Reply.Refused(StatusCodes.Status409Conflict, Reason.NoMatch, "Nobody waits for him.");
        // Among strangers, anyone still in may do it once the player has been away long enough.
        // Among friends only the owner may, and he need not wait.
        if (Bracket.IsPublicMatch ? !IsIn(by) || !await IsAway(player, place) : by != Owner)
            return Reply.Refused(StatusCodes.Status403Forbidden, Reason.NotReached, "You cannot send him away.");
        // Holds for 15 minutes from the start of the meeting, unless the room says that the fight
        // was left to the caller.
        if (game.ContainsPlayer(by) && await FindRoom(place.Round, place.Game).FindMeeting(by) is { HasBegun: true, IsOver: false } fought
            && !fought.WasLeftTo(by) && Now - fought.Number < longestIdle.TotalMilliseconds)
            return Reply.Refused(StatusCodes.Status403Forbidden, Reason.NotReached, "Whoever fights him cannot send him away.");
        await FindRoom(place.Round, place.Game).GiveUp(player); // or they would play on for nothing
        Decide(place.Round, place.Game, game.OpponentOf(player), WayOut.Kicked);
        await Change(by);
        return Show();
    }

    public async Task Wake()
    {
        if (!IsStored)
        {
            DeactivateOnIdle();
            return;
        }
        // After a gap of more than five minutes, idle time counts from now, so players do not lose
        // games for a time when nobody could play. In a new activation wokenAt is 0, so its first
        // Wake does this too.
        if (Now - wokenAt > longestSleep.TotalMilliseconds)
            awakeSince = Now;
        wokenAt = Now;
        if (!hasTold)
            await TellOthers(); // the server may have died before it could
        if (Winner is null && Now - Record.DecidedAt > longestPause.TotalMilliseconds)
            await End();
        else
        {
            // Told results come first, so that a game somebody has reported is judged by that
            // before it can be decided as idle.
            await Judge();
            await DecideIdleGames();
            await ReplaceLostHost();
        }
    }

    /// <summary>Whether he still has a game, now or later.</summary>
    bool IsIn(string player) => !Record.Left.Contains(player)
        && Bracket.AllRounds.Any(round => round.Values.Any(game => game.ContainsPlayer(player) && game.WinnerId is null));

    /// <summary>A beaten host finds his friends again on each of his devices: nobody else can send away who stays away.</summary>
    bool IsNeeded(string player) => IsIn(player) || (player == Owner && !Bracket.IsPublicMatch && Winner is null);

    /// <summary>
    /// The first player in order who still has a game moves to the front. With A gone and B beaten,
    /// A, B, C, D becomes C, A, B, D. If nobody is left, the order stays.
    /// </summary>
    void ReplaceHost()
    {
        if (Record.Players.Find(IsIn) is not { } next)
            return;
        Record.Players.Remove(next);
        Record.Players.Insert(0, next);
    }

    /// <summary>Whether his opponent has waited long enough for him.</summary>
    async Task<bool> IsAway(string player, EliminationMatchRoundAndGame place)
    {
        var settings = new RecordReader(content.Read<Record>("constants")).Part("EliminationMatchSettings");
        // The shorter of the two settings counts, in seconds: with the defaults 60 and 30, he is
        // away after 30000 milliseconds.
        var patience = Math.Min(settings.Int("PlayerInactivitySeconds", 60), settings.Int("PlayerInactivitySecondsPostCountdown", 30));
        var state = await grains.GetGrain<IPresence>(player).Show();
        // Counts from when the game was known if that is later than his last presence, or someone
        // offline beforehand could be sent away at once. Games without an entry count from the
        // beginning.
        var since = Math.Max(state.ThereUntil, Record.KnownSince.GetValueOrDefault(KeyOf(place.Round, place.Game), Record.BegunAt));
        return Now - since >= patience * 1000L;
    }

    /// <summary>Stores what has become of the tournament and of whoever is out of it, and tells its players.</summary>
    async Task Change(string? caller = null)
    {
        Bracket.Version++;
        Record.DecidedAt = Now;
        // Only rows still tied to this tournament are found, so a row let go earlier cannot have a
        // win added again.
        var rows = await FindRows(row => row.Tournament == Id);
        await Store(database =>
        {
            // Once the final is decided nobody is needed, so all rows go, and TournamentKeeper no
            // longer finds this tournament.
            foreach (var row in rows.Values.Where(row => !IsNeeded(row.Player)))
            {
                var isWinner = row.Player == Winner;
                // Leaving out Tournament, Host and At sets the player free for another tournament.
                // Wins add up here until TournamentBook books them.
                Contenders.Change(row, new Contender
                {
                    Player = row.Player, IsOver = row.IsOver,
                    WonOfFour = row.WonOfFour + (isWinner && Bracket.MaxParticipants == 4 ? 1 : 0),
                    WonOfEight = row.WonOfEight + (isWinner && Bracket.MaxParticipants == 8 ? 1 : 0),
                })(database);
            }
        });
        SetAlarm();
        await TellOthers(caller);
    }

    /// <summary>Nobody has won. The devices of those who could still have learn it with their next call.</summary>
    async Task End()
    {
        var rows = await FindRows(row => row.Tournament == Id);
        await Erase(database =>
        {
            foreach (var row in rows.Values)
            {
                // Earlier wins are kept and none is added. IsOver stays until TournamentBook has
                // marked the player's record.
                Contenders.Change(row, new Contender
                {
                    Player = row.Player, IsOver = true, WonOfFour = row.WonOfFour, WonOfEight = row.WonOfEight,
                })(database);
            }
        });
        DeactivateOnIdle();
    }

    /// <summary>Each version is told once, however often this runs. Who is not there finds the tournament as it is when he comes.</summary>
    async Task TellOthers(string? caller = null)
    {
        var text = new ChatRecord
        {
            ChatMessageType = ChatMessageType.EliminationMatchUpdatedStateInformation,
            Message = Json.Write(new Record { ["matchId"] = Id, ["ownerId"] = Owner }),
        }.ToJSON();
        var name = FormattableString.Invariant($"{Id} {Bracket.Version}");
        hasTold = true;
        try
        {
            // A failure here does not reach the caller, because the change is already stored. The
            // next Wake tries all of them again under the same name.
            await Task.WhenAll(Record.Players.Where(player => player != caller)
                .Select(player => grains.GetGrain<IInbox>(player).Say(null, name, text)));
        }
        catch (Exception exception)
        {
            hasTold = false;
            log.LogWarning("The players of {Tournament} will hear later what has changed: {Reason}", Id, exception.Message);
        }
    }

    /// <summary>
    /// Takes an expression, not a delegate, so that the database does the filtering. Players
    /// without a row are missing from the result.
    /// </summary>
    async Task<Dictionary<string, Contender>> FindRows(System.Linq.Expressions.Expression<Func<Contender, bool>> which)
    {
        try
        {
            await using var database = await databases.CreateDbContextAsync();
            return await database.Contenders.AsNoTracking().Where(which).ToDictionaryAsync(static row => row.Player);
        }
        catch (Exception exception)
        {
            DeactivateOnIdle(); // what has been decided here is not stored
            throw new NotStoredException($"{FullName} cannot go on: {exception.GetBaseException().Message}");
        }
    }

    /// <summary>
    /// Only Take passes hasCounted; every other answer leaves it null.
    /// </summary>
    Reply Show(bool? hasCounted = null) => Reply.Good(Forms.Write(
        new TournamentState(Id, [.. Record.Players], Bracket.ToDictionary(), Bracket.Version, Winner is not null, hasCounted)));

    Reply Missing()
    {
        if (!IsStored)
            DeactivateOnIdle(); // made-up tournaments take no room
        return Reply.Refused(StatusCodes.Status404NotFound, Reason.NoSuchTournament, "You take part in no such tournament.");
    }
}
