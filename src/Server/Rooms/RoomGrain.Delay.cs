using Brinewake.Server.Brackets;

namespace Brinewake.Server.Rooms;

/// <summary>A tournament hears from here who holds up its games.</summary>
sealed partial class RoomGrain
{
    /// <summary>Who leaves a match before it begins costs the other one as much as if he had come so much later.</summary>
    static readonly TimeSpan newStart = TimeSpan.FromSeconds(20);

    /// <summary>What a match without a winner costs. Who keeps the other one out for the third time has held him up for too long.</summary>
    static readonly TimeSpan vainMatch = TimeSpan.FromSeconds(40);

    /// <summary>Whoever was left before a match began needs a moment until he is back, and is not missed before.</summary>
    static readonly TimeSpan wayBack = TimeSpan.FromSeconds(20);

    /// <summary>The room looks more often. When it could not, the machine has slept or its clock was set, and nobody is to blame.</summary>
    static readonly TimeSpan longestPause = 2 * Protocol.LostAfter;
    DateTimeOffset toldUntil;
    (string? Player, DateTimeOffset Until) excused;

    public async Task GiveUp(string player)
    {
        if (Record.Meeting is not { IsOver: false } meeting || Find(player) is not { } seat)
            return;
        Record.Meeting = meeting with { IsOver = true, Loser = player };
        if (FindOther(seat) is not { } other || !seat.IsHere)
        {
            await Store();
            return;
        }
        var said = new RoomMessage(Id, seat.Visit, other.Visit)
        {
            Order = ++seat.Heard, Confirmed = other.Heard, Code = (int)RoomServiceEvent.SendSurrender,
        };
        await Store();
        UnheardOf(seat).Add(said);
        TellOther(seat, new RoomNotice(Id) { Message = said });
    }

    /// <summary>Tells what has passed since it was last told, before something changes here.</summary>
    void TellDelay()
    {
        if (!IsOfTournament)
            return;
        var (since, now) = (toldUntil, Time.GetUtcNow());
        toldUntil = now;
        if (Record.Meeting is { IsOver: true } || now - since > longestPause)
            return;
        var here = Record.Seats.FindAll(static seat => seat.IsHere);
        if (here is [var alone] && Record.Course?.IsUnderWay != true)
        {
            var missing = Record.Seats.Find(seat => seat != alone)?.Player ?? Record.Plan?.Expected;
            since = missing == excused.Player && since < excused.Until ? excused.Until : since;
            if (since < now)
                TellDelay(missing, now - since, isAbsent: true);
        }
        else if (here.Count == 2 && Record.Course?.FindDelay(Record.Meeting!, Now) is (true, var awaited))
            TellDelay(awaited, now - since);
    }

    /// <summary>Nobody comes back into a match that has not begun: his game knows nothing of it. Both meet anew.</summary>
    async Task LeaveFalseStart(string player)
    {
        if (HasNotBegun && Find(player) is { IsHere: true } seat)
            await Free(seat, keptFor: 0, lostAt: 0);
    }

    /// <summary>Both were here, and one of them goes.</summary>
    void TellFalseStart(Seat leaver)
    {
        if (!HasNotBegun || FindOther(leaver) is not { } stays || Record is not { Meeting: { IsOver: false } meeting, Course: { } course })
            return;
        excused = (stays.Player, Time.GetUtcNow() + wayBack);
        var (_, awaited) = course.FindDelay(meeting, Now);
        if (awaited is null || awaited == leaver.Player)
            TellDelay(awaited is not null || course.HasBegun(leaver.Player) ? leaver.Player : null, newStart);
    }

    /// <summary>Nobody has won, and they play again.</summary>
    void TellDraw(Meeting before)
    {
        if (!before.IsOver && Record.Meeting is { IsOver: true, Loser: null })
            TellDelay(Record.Course?.KeptOutBy, vainMatch);
    }

    void TellKnock(string player)
    {
        if (TournamentRoom.Find(Id) is { } game && (excused.Player == player || Time.GetUtcNow() >= excused.Until))
            grains.GetGrain<IBracket>(game.MatchId).NoteKnock(game.Round, game.Game, player).Ignore();
    }

    void TellDelay(string? awaited, TimeSpan delay, bool isAbsent = false)
    {
        if (TournamentRoom.Find(Id) is { } game)
            grains.GetGrain<IBracket>(game.MatchId).NoteDelay(game.Round, game.Game, awaited, delay, isAbsent).Ignore();
    }
}
