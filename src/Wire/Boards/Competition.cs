namespace Brinewake.Wire;

/// <summary>A running competition: its number, which rises with each new one, and its time.</summary>
// Waits for leaderboards: whether the player takes part, with which score and rank
public sealed record Competition(int VersionId, Competition.Timetable TournamentTimetable)
{
    public Competition(int number, DateTimeOffset begin, DateTimeOffset end)
        : this(number, new Timetable(begin.ToUnixTimeMilliseconds(), end.ToUnixTimeMilliseconds()))
    {
    }

    public sealed record Timetable(long TPlayStart, long TPlayEnd);
}
