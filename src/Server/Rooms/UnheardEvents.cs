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

    /// <summary>
    /// In letters. Each sign of the one who hears brings all of it again, and each repetition of the one who speaks one event, of which he only
    /// has to name the number. Without end that would take the other one's line away.
    /// </summary>
    Allowance repetitions = new(atOnce: MostText / 2, eachSecond: 100_000, time);

    public bool HasRoom => Measure(events) < MostText;

    public void Add(RoomMessage said) => events.Add(said);
    public void Confirm(long order) => events.RemoveAll(said => said.Order <= order);
    public bool TryRepeat(params IReadOnlyCollection<RoomMessage> said) => repetitions.Take(Measure(said));
    public List<RoomMessage> Of(long visit) => events.FindAll(said => said.From == visit);
    public RoomMessage? Find(RoomMessage again) => events.Find(said => (said.From, said.To, said.Order) == (again.From, again.To, again.Order));
    static int Measure(IReadOnlyCollection<RoomMessage> events) => events.Sum(static said => Math.Max(Shortest, said.Content?.Text.Length ?? 0));
}
