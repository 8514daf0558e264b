namespace Brinewake.Server.Rooms;

/// <summary>What outlives the process in which a room lives. Its messages are none of it: their senders hold them.</summary>
public sealed class RoomRecord
{
    public RoomPlan? Plan { get; set; }

    /// <summary>One player who waits, or the two who have met. Nobody else gets in after that, even when one of them is away.</summary>
    public List<Seat> Seats { get; init; } = [];

    /// <summary>The match of those two.</summary>
    public Meeting? Meeting { get; set; }

    /// <summary>How it goes; none between friends, of whom nobody has to be judged.</summary>
    public MatchCourse? Course { get; set; }

    /// <summary>When an empty room ends, in unix milliseconds.</summary>
    public long EmptyUntil { get; set; }
}
