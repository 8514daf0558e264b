namespace Brinewake.Server.Rooms;

/// <summary>Who lets the other one wait before a match can begin.</summary>
public sealed partial class MatchCourse
{
    /// <summary>So long a fleet may take: a game places it itself when its player does not.</summary>
    static readonly TimeSpan placingTakes = TimeSpan.FromSeconds(60);

    /// <summary>Whether both games have all that the first shot needs.</summary>
    internal bool IsUnderWay => Sides.TrueForAll(static side => side is { Fleet.Count: > 0, HasHidden: true });

    /// <summary>Whether one of the two holds up the match now, or both.</summary>
    /// <returns>Also who it is; none when nobody can tell.</returns>
    internal (bool IsHeldUp, string? By) FindDelay(long now)
    {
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
