namespace Brinewake.Engine.Desktop;

/// <summary>Divides a sheet among rectangles of many sizes. Those of about the same height stand side by side on a shelf.</summary>
sealed class Shelves(int width, int height)
{
    /// <summary>Heights are rounded up to this, so that places can be used again by others.</summary>
    const int HeightStep = 8;

    /// <summary>From the top down. Where one has been cleared, others of any height may follow.</summary>
    readonly List<Shelf> shelves = [];

    sealed record Shelf(int Top, int Height)
    {
        /// <summary>The free stretches from left to right, none touching the next.</summary>
        public List<(int From, int To)> Free { get; } = [];
    }

    /// <summary>How many places are in use.</summary>
    public int Taken { get; private set; }

    public bool TryTake(int wide, int high, out int left, out int top)
    {
        (left, top) = (0, 0);
        if (wide > width || high > height)
            return false;
        Shelf? best = null;
        foreach (var shelf in shelves)
        {
            // A small picture on a high shelf would waste the room above it.
            var suits = shelf.Height >= high && shelf.Height <= (high * 3 / 2) + HeightStep;
            if (suits && shelf.Height < (best?.Height ?? int.MaxValue) && Fits(shelf, wide) >= 0)
                best = shelf;
        }
        best ??= Build(high);
        if (best is null)
            return false;
        var at = Fits(best, wide);
        var (from, to) = best.Free[at];
        if (to - from == wide)
            best.Free.RemoveAt(at);
        else
            best.Free[at] = (from + wide, to);
        (left, top) = (from, best.Top);
        Taken++;
        return true;
    }

    public void Return(int left, int top, int wide)
    {
        Taken--;
        var shelf = shelves.Find(candidate => candidate.Top == top)!;
        var (from, to) = (left, left + wide);
        var at = shelf.Free.FindIndex(free => free.From >= to);
        if (at < 0)
            at = shelf.Free.Count;
        if (at < shelf.Free.Count && shelf.Free[at].From == to)
        {
            to = shelf.Free[at].To;
            shelf.Free.RemoveAt(at);
        }
        if (at > 0 && shelf.Free[at - 1].To == from)
            shelf.Free[at - 1] = (shelf.Free[at - 1].From, to);
        else
            shelf.Free.Insert(at, (from, to));
        if (shelf.Free is [var all] && all == (0, width))
            shelves.Remove(shelf);
    }

    static int Fits(Shelf shelf, int wide)
    {
        for (var i = 0; i < shelf.Free.Count; i++)
        {
            if (shelf.Free[i].To - shelf.Free[i].From >= wide)
                return i;
        }
        return -1;
    }

    Shelf? Build(int high)
    {
        var top = 0;
        for (var at = 0; at <= shelves.Count; at++)
        {
            var room = (at < shelves.Count ? shelves[at].Top : height) - top;
            if (room >= high)
            {
                var shelf = new Shelf(top, Math.Min((high + HeightStep - 1) / HeightStep * HeightStep, room)) { Free = { (0, width) } };
                shelves.Insert(at, shelf);
                return shelf;
            }
            if (at < shelves.Count)
                top = shelves[at].Top + shelves[at].Height;
        }
        return null;
    }
}
