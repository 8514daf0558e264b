namespace Brinewake.Server.Rooms;

/// <summary>
/// Who was lost under the last shots hears from the other game how the match has ended. When that one has gone, too, the room tells it in its
/// place. Where the server judges, he hears it from there.
/// </summary>
sealed partial class RoomGrain
{
    /// <summary>By who has told it. A breakdown of the server may take them.</summary>
    readonly Dictionary<string, RoomMessage> ends = [];

    void KeepEnd(Seat seat, RoomMessage said)
    {
        if (said.Code == (int)RoomServiceEvent.SendGameSnapshot && Record.Meeting is { } meeting && Record.Course?.IsJudged(meeting) != true
            && !IsOfTournament && MatchTalk.TellsEnd(said.Content))
            ends[seat.Player] = said;
    }

    /// <summary>Whoever comes back meets him for as long as it takes to hear it.</summary>
    Seat? FindTeller(Seat self) => Record.Seats.Find(seat => seat != self && !seat.IsHere && ends.ContainsKey(seat.Player));

    /// <returns>False when there is nothing to tell, or when he has heard it.</returns>
    bool TellEnd(Seat gone, RoomMessage said)
    {
        if (said.Confirmed > 0 || !ends.TryGetValue(gone.Player, out var end))
            return false;
        TellOther(gone, new RoomNotice(Id) { Message = end with { To = said.From, From = gone.Visit, Order = 1, Confirmed = 0, Known = null } });
        return true;
    }
}
