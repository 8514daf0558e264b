using Brinewake.Server.Players;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Rooms;

/// <summary>
/// What is said in a room, and who is still there. The signs count here and not the lines, so it does not matter through which process they
/// come, nor whether a process that held one has died.
/// </summary>
sealed partial class RoomGrain
{
    /// <summary>Whose lines have fallen may find back to each other for as long as their games offer it, in milliseconds.</summary>
    const int ForBoth = 300_000;
    readonly Dictionary<string, Sign> signs = [];
    DateTimeOffset awakeSince;
    Alarm alarm = null!;

    public override async Task OnActivateAsync(CancellationToken cancellation)
    {
        await base.OnActivateAsync(cancellation);
        awakeSince = Time.GetUtcNow();
        alarm = new Alarm(this, Time, Look);
        SetAlarm();
    }

    public async Task Say(string player, LineEnd line, RoomMessage said)
    {
        if (!IsTrue(player, said))
        {
            await Load(); // what he says may be true in another grain of this room, which has overtaken this one
            if (Record is { Meeting: { } meeting, Course: { } course } && !course.IsJudged(meeting))
                unheard.Clear(); // and the orders that are not stored
        }
        if (Find(player) is not { IsHere: true } seat || seat.Visit != said.From)
        {
            Tell(line, new RoomNotice(Id) { Left = new RoomPlayer(0, player) { Visit = said.From } });
            if (!IsStored)
                DeactivateOnIdle();
            return;
        }
        signs[player] = new Sign(Time.GetUtcNow(), line);
        var other = FindOther(seat);
        if (said.To != (other?.Visit ?? 0))
        {
            // Before he hears that the other one has gone, he hears the last that was said.
            if (other is null && Record.Seats.Find(gone => gone.Visit == said.To) is { } gone)
            {
                TellUnheard(gone, said.Confirmed);
                if (TellEnd(gone, said))
                    return;
            }
            Tell(line, other is null
                ? new RoomNotice(Id) { Left = new RoomPlayer(0, "") { Visit = said.To } }
                : new RoomNotice(Id) { Entered = other.Show() });
        }
        else if (other is not null)
        {
            if (Record.Course is not null)
            {
                if (said.Known is not null)
                    TellUnheard(other, said.Confirmed);
                said = said with { Confirmed = Math.Min(said.Confirmed, other.Heard) }; // or what is lost before the room would never come again
            }
            var hasGained = said.Code == (int)RoomServiceEvent.SendRematchRequest && !wishRematch.Contains(player) && await CountAnew(seat);
            var told = said.Code is { } code ? await Watch(seat, (RoomServiceEvent)code, said) : said;
            if (told is null)
                return;
            await KeepEnd(seat, said);
            if (said.Code is not null || said.Known is null || said.IsBack is not null)
                TellOther(seat, new RoomNotice(Id) { Message = told, Changed = hasGained ? seat.Show() : null });
            if (said.Known < other.Version)
                Tell(line, new RoomNotice(Id) { Changed = other.Show() });
        }
    }

    /// <summary>What the last match has brought him stands on his plate in the next one.</summary>
    /// <returns>Whether it has brought him anything.</returns>
    async Task<bool> CountAnew(Seat seat)
    {
        var merits = await players.Find(seat.Player) is { } record ? Visitor.Tell(record.Merits, Time.GetUtcNow()) : null;
        if (merits == seat.Merits)
            return false;
        seat.Merits = merits;
        seat.Version++;
        await Store();
        return true;
    }

    public Task Wake()
    {
        if (!IsStored)
            DeactivateOnIdle();
        return Task.CompletedTask;
    }

    bool IsTrue(string player, RoomMessage said) =>
        Find(player) is { IsHere: true } seat && seat.Visit == said.From && said.To == (FindOther(seat)?.Visit ?? 0);

    /// <summary>If not, the server was away, and he has given no sign since.</summary>
    bool IsHeard(string player) => signs.ContainsKey(player);

    async Task Look()
    {
        var now = Time.GetUtcNow();
        TellDelay();
        foreach (var seat in Record.Seats.FindAll(seat => seat.IsHere && LostAt(seat) <= now))
            await Free(seat, Record.Plan!.SeatKept, LostAt(seat).ToUnixTimeMilliseconds());
        if (IsStored && !Record.Seats.Exists(static seat => seat.IsHere) && Record.EmptyUntil <= Now)
            await End();
        else
            SetAlarm();
    }

    /// <summary>When he is lost unless he is heard of before.</summary>
    DateTimeOffset LostAt(Seat seat) => (signs.TryGetValue(seat.Player, out var sign) ? sign.At : awakeSince) + Protocol.LostAfter;

    /// <summary>Looks again when the first player can be lost, or the empty room ends. Signs until then only move that on.</summary>
    void SetAlarm()
    {
        if (!IsStored)
            return;
        var here = Record.Seats.FindAll(static seat => seat.IsHere);
        alarm.Set(here.Count > 0 ? here.Min(LostAt) : DateTimeOffset.FromUnixTimeMilliseconds(Record.EmptyUntil));
    }

    /// <param name="lostAt">0 when he has left by himself.</param>
    async Task Free(Seat seat, int keptFor, long lostAt)
    {
        TellDelay();
        TellFalseStart(seat);
        if (!HasMet)
        {
            await End(); // whoever came now would meet nobody
            return;
        }
        if (Record.Meeting is { } meeting)
        {
            Record.Meeting = LeaveMeeting(meeting, seat.Player, lostAt);
            TellDraw(meeting);
        }
        Record.Course?.Miss(seat.Player, Now);
        seat.IsHere = false;
        seat.KeptUntil = Now + keptFor;
        var isBroken = Record.Meeting is { IsCut: true }
            || (Record.Meeting is { IsOver: false, LostAt: > 0 } lost && (lostAt > 0 || Record.Course?.IsJudged(lost) == true))
            || (Record.Seats.Exists(static seat => seat.End is not null) && (lostAt > 0 || Record.Meeting is { LostAt: > 0 }));
        var kept = isBroken ? Math.Max(ForBoth, Record.Plan!.RoomKept) : Record.Plan!.RoomKept;
        Record.EmptyUntil = Math.Max(Now + kept, Record.Seats.Max(static seat => seat.KeptUntil));
        await Store();
        SetAlarm();
        TellUnheard(seat);
        TellOther(seat, new RoomNotice(Id) { Left = seat.Show() });
    }

    /// <summary>Nobody comes back to the match that was played here, and the next one has the same name.</summary>
    async Task BeginAnew()
    {
        // A lost player who could still have come back is not beaten by it.
        if (Record.Meeting is { IsOver: false } broken
            && Record.Seats.Exists(seat => IsLost(broken, seat.Player) && Record.Course?.CanBeBeaten(seat.Player, Now) == false))
            Record.Meeting = broken with { IsOver = true };
        var past = Record.Meeting is { } meeting ? await PrepareKeeping(meeting) : null;
        await Erase(past);
        signs.Clear();
        unheard.Clear();
        wishRematch.Clear();
    }

    async Task End()
    {
        var (lobby, meeting) = (Record.Plan?.Lobby, Record.Meeting);
        await Erase(meeting is null ? null : await PrepareKeeping(meeting));
        if (lobby is not null)
            grains.GetGrain<ILobby>(lobby).Forget(Id).Ignore(); // it may be waiting for this very room
        DeactivateOnIdle();
    }

    void TellOther(Seat self, RoomNotice notice)
    {
        if (FindOther(self) is not { } other)
            return;
        if (signs.GetValueOrDefault(other.Player).Line is { } line)
            Tell(line, notice);
        else
            Tell(other.Player, notice);
    }

    /// <param name="confirmed">What the other one says to have heard of it.</param>
    void TellUnheard(Seat speaker, long confirmed = 0)
    {
        if (!unheard.TryGetValue(speaker.Player, out var events))
            return;
        events.Confirm(confirmed);
        var missed = events.Of(speaker.Visit);
        if (events.TryRepeat(missed))
            missed.ForEach(said => TellOther(speaker, new RoomNotice(Id) { Message = said }));
    }

    static void Tell(LineEnd line, RoomNotice notice) => line.Send((int)NoticeKind.Room, Forms.Write(notice)).Ignore();

    /// <summary>Waits for nobody: his grain may be on a machine that has just died. He asks for what he has missed.</summary>
    async void Tell(string player, RoomNotice notice)
    {
        try
        {
            await grains.GetGrain<IPlayer>(player).Tell((int)NoticeKind.Room, Forms.Write(notice));
        }
        catch (Exception exception)
        {
            log.LogDebug("A player in {Room} was not told: {Reason}", Id, exception.Message);
        }
    }
}
