namespace Brinewake.Server.Rooms;

/// <summary>
/// Who was lost under the last shots hears from the other game how the match has ended. When that one has gone, too, the room tells it in its
/// place. Where the server judges, he hears it from there.
/// </summary>
sealed partial class RoomGrain
{
    async Task KeepEnd(Seat seat, RoomMessage said)
    {
        if (said.Code != (int)RoomServiceEvent.SendGameSnapshot || IsOfTournament || seat.End == said.Content
            || Record.Meeting is not { } meeting || Record.Course?.IsJudged(meeting) == true || !MatchTalk.TellsEnd(said.Content))
            return;
        seat.End = said.Content;
        await Store();
    }

    /// <summary>Whoever comes back meets him for as long as it takes to hear it.</summary>
    Seat? FindTeller(Seat self) => Record.Seats.Find(seat => seat != self && seat is { IsHere: false, End: not null });

    /// <returns>False when there is nothing to tell, or when he has heard it.</returns>
    bool TellEnd(Seat gone, RoomMessage said)
    {
        if (said.Confirmed > 0 || gone.End is not { } end)
            return false;
        TellOther(gone, new RoomNotice(Id)
        {
            Message = new RoomMessage(Id, gone.Visit, said.From) { Order = 1, Code = (int)RoomServiceEvent.SendGameSnapshot, Content = end },
        });
        return true;
    }
}
