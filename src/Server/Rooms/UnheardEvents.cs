using Brinewake.Server.Traffic;

namespace Brinewake.Server.Rooms;

/// <summary>
/// What one player has said and the other one has not yet confirmed. The room has judged by it, so it sees to it that the other game hears the
/// same: nobody can say something else in its place, or keep it back.
/// </summary>
sealed class UnheardEvents(TimeProvider time)
{
    /// <summary>No match comes near it, even if the other game confirms nothing.</summary>
    const int MostText = 8 * Protocol.LongestEvent;

    /// <summary>Each counts as so many letters, or those without a word would be without number.</summary>
    const int Shortest = 1000;
    readonly List<RoomMessage> events = [];

    /// <summary>A game gives a sign every few seconds. Whoever gives them without end would be told all of it each time.</summary>
    Allowance repetitions = new(atOnce: 10, eachSecond: 1, time);

    public bool HasRoom => events.Sum(static said => Math.Max(Shortest, said.Content?.Text.Length ?? 0)) < MostText;

    public void Add(RoomMessage said) => events.Add(said);
    public void Confirm(long order) => events.RemoveAll(said => said.Order <= order);
    public bool TryRepeat() => repetitions.Take();
    public IEnumerable<RoomMessage> Of(long visit) => events.Where(said => said.From == visit);
    public RoomMessage? Find(RoomMessage again) => events.Find(said => (said.From, said.To, said.Order) == (again.From, again.To, again.Order));
}
