namespace Brinewake.Server.Rooms;

/// <summary>One player's part in a match, as he has told it in the room. Tiles are numbered by rows.</summary>
public sealed class MatchSide
{
    public required string Player { get; init; }

    /// <summary>The tiles of each of his ships; none before he has placed them, and no ship when they may not fight.</summary>
    public List<HashSet<int>>? Fleet { get; set; }

    /// <summary>Whether his game has said anything to the other one's.</summary>
    public bool HasSpoken { get; set; }

    /// <summary>Whether his game has begun. It does not when the other one says nothing that a match could begin with.</summary>
    public bool HasBegun { get; set; }

    /// <summary>Whether he has hidden what his opponent may find.</summary>
    public bool HasHidden { get; set; }

    public bool HasSurrendered { get; set; }

    /// <summary>The tiles of his board at which shots have fallen.</summary>
    public HashSet<int> Shots { get; init; } = [];

    /// <summary>His shots that wait for his turn, as they do in the other one's game.</summary>
    public Queue<int> Waiting { get; init; } = [];

    /// <summary>How often he has said something of the match.</summary>
    public int Said { get; set; }

    /// <summary>His targets, until the other one has fired, too.</summary>
    public List<int>? Salvo { get; set; }

    /// <summary>The hash of what he has sent. The other one's game compares more of it than tiles.</summary>
    public long SalvoHash { get; set; }

    /// <summary>When he has said that his next shot ends the match, in unix milliseconds.</summary>
    public long? EndAnnouncedAt { get; set; }

    /// <summary>When he last spoke so late that the other one's game may have given him up before, in unix milliseconds.</summary>
    public long? LateAt { get; set; }

    /// <summary>Since when the other one's game may have gone on without him, in unix milliseconds.</summary>
    public long? AwaySince { get; set; }

    /// <summary>Since when he is back and waits to be told how the match stands, in unix milliseconds.</summary>
    public long? BackSince { get; set; }

    /// <summary>Whether the other one has said, since he is back, that there is no match.</summary>
    public bool IsRefused { get; set; }

    /// <summary>Since when the other one, who has told him, waits for him, in unix milliseconds.</summary>
    public long? WaitedForSince { get; set; }

    /// <summary>How long that was before, in milliseconds.</summary>
    public long WaitedFor { get; set; }

    /// <summary>In all. Each time counts a second more, or he could come so often that the other one has no time for a shot.</summary>
    internal long FindWait(long now) => WaitedFor + (now - WaitedForSince + 1000 ?? 0);

    internal void EndWait(long now) => (WaitedFor, WaitedForSince) = (FindWait(now), null);

    internal int Steps => Fleet is null ? 0 : !HasHidden ? 1 : Salvo is null ? 2 : 3;
    internal int ShipsAfloat => Fleet?.Count(ship => !ship.IsSubsetOf(Shots)) ?? 0;
    internal int TilesAfloat => Fleet?.SelectMany(static ship => ship).Except(Shots).Count() ?? 0;
    IEnumerable<int> AroundWrecks =>
        (Fleet ?? []).FindAll(ship => ship.IsSubsetOf(Shots)).SelectMany(static ship => ship).SelectMany(TileNumbers.Around);

    internal bool IsSunk => IsSunkBy(Shots);

    internal bool IsSunkBy(HashSet<int> shots) => Fleet is { Count: > 0 } && Fleet.TrueForAll(ship => ship.IsSubsetOf(shots));
    internal bool HasShipAt(int tile) => Fleet?.Exists(ship => ship.Contains(tile)) == true;

    /// <summary>Where ships keep their distance, the water around a wreck is given away, and nobody can shoot there.</summary>
    internal void GiveWaterAway() => Shots.UnionWith(AroundWrecks);

    /// <summary>Whether his board may look like this after so many shots. A match that goes on has ships on both boards.</summary>
    internal bool CanBecome(MatchBoard board, int mostShots) => Fleet is null
        || (board.Ships.SetEquals(Fleet.SelectMany(static ship => ship)) && board.Hits.IsProperSubsetOf(board.Ships)
            && !board.Misses.Overlaps(board.Ships) && board.Shots.Except(Shots).Count() <= mostShots);

    /// <summary>How many shots at his board it no longer knows. The water around a wreck comes with it, and may come later.</summary>
    internal int CountForgotten(MatchBoard board) =>
        Shots.Except(board.Shots).Except(board.GivenAway).Except(AroundWrecks.Except(board.Ships)).Count();
}
