namespace Brinewake.Server.Rooms;

/// <summary>Who lets the other one wait, most of all before a match can begin.</summary>
public sealed partial class MatchCourse
{
    /// <summary>So long a fleet may take: a game shows both players first, and after 60 s it places the ships itself.</summary>
    static readonly TimeSpan placingTakes = TimeSpan.FromSeconds(75);

    /// <summary>
    /// Where both fire in turn, a game fires for its player long before. Whoever takes more each time could make a match last for hours.
    /// </summary>
    static readonly TimeSpan longestTurn = TimeSpan.FromSeconds(45);

    /// <summary>Whether both games have all that the first shot needs.</summary>
    internal bool IsUnderWay => Sides.TrueForAll(static side => side is { Fleet.Count: > 0, HasHidden: true });

    /// <summary>Whether one of the two holds up the match now, or both.</summary>
    /// <returns>Also who it is; none when nobody can tell.</returns>
    internal (bool IsHeldUp, string? By) FindDelay(Meeting meeting, long now)
    {
        if (IsUnderWay)
        {
            return (IsInTurns && meeting is { IsOver: false, Gone: null, IsCut: false } && !IsAwaitingReturn(meeting, now)
                && now - EvenAt >= longestTurn.TotalMilliseconds, Awaited);
        }
        var (one, other) = (Sides[0], Sides[1]);
        var isPlacing = one.HasSpoken && other.HasSpoken && (one.Fleet is null || other.Fleet is null);
        if (isPlacing && now - EvenAt < placingTakes.TotalMilliseconds)
            return (false, null);
        if (one.HasSpoken != other.HasSpoken)
            return (true, (one.HasSpoken ? other : one).Player);
        // A game does not begin when the other one says nothing that a match could begin with. Whose fault that is, only the two know.
        return one.Steps == other.Steps || one.HasBegun != other.HasBegun
            ? (true, null) : (true, (one.Steps < other.Steps ? one : other).Player);
    }
}
