namespace Quarvel.Corvane;

/// <summary>One of the competitions that begin anew each week, month or season, as the server last told of it.</summary>
public sealed class TournamentInfo
{
    public TournamentInfo(Record told)
    {
        var reader = new RecordReader(told);
        var (times, enrollment) = (reader.Part("tournamentTimetable"), reader.Part("leaderboardEnrollment"));
        StartTime = times.Read("tPlayStart", DateTime.MinValue, ReadTime);
        EndTime = times.Read("tPlayEnd", DateTime.MinValue, ReadTime);
        LeaderboardVersion = reader.Int("versionId", 0);
        Enrolled = reader.Bool("enrolled", false);
        Score = enrollment.Long("score", -1);
        Rank = enrollment.Int("tRank", -1);
    }

    TournamentInfo(DateTime startTime, DateTime endTime, int version) =>
        (StartTime, EndTime, LeaderboardVersion, Score, Rank) = (startTime, endTime, version, -1, -1);

    /// <summary>In the player's own time, as the end is.</summary>
    public DateTime StartTime { get; }
    public DateTime EndTime { get; }

    /// <summary>Rises with each new one of its kind.</summary>
    public int LeaderboardVersion { get; }

    /// <summary>Whether the player takes part.</summary>
    public bool Enrolled { get; }
    public long Score { get; }
    public int Rank { get; }

    /// <summary>As the calendar has it: whether the player takes part, nobody knows.</summary>
    public static TournamentInfo Of(Competition competition) =>
        new(competition.Begin.LocalDateTime, competition.End.LocalDateTime, competition.VersionId);

    /// <summary>One that was told without its times never ends.</summary>
    public bool HasEnded(DateTime now) => EndTime != DateTime.MinValue && EndTime <= now;

    public string GetRemainingTime() => QVHelper.GetRemainingTime(EndTime);

    static DateTime ReadTime(object? unixTime) => QVHelper.UnixTimestampToDateTime(QVHelper.SafeLongCast(unixTime));
}
