namespace Brinewake.Engine.Desktop.Tests;

public sealed class ShelvesTests
{
    [Fact]
    public void Places_never_overlap_and_come_back_whole()
    {
        const int side = 256;
        var shelves = new Shelves(side, side);
        var chance = new Random(7);
        var taken = new List<(int Left, int Top, int Width, int Height)>();
        var refused = 0;
        for (var round = 0; round < 4000; round++)
        {
            if (taken.Count > 0 && chance.Next(100) < 45)
            {
                var given = taken[chance.Next(taken.Count)];
                taken.Remove(given);
                shelves.Return(given.Left, given.Top, given.Width);
                continue;
            }
            var (width, height) = (chance.Next(1, 60), chance.Next(1, 40));
            if (!shelves.TryTake(width, height, out var left, out var top))
            {
                refused++;
                continue;
            }
            Assert.True(left >= 0 && top >= 0 && left + width <= side && top + height <= side);
            Assert.DoesNotContain(taken, other =>
                left < other.Left + other.Width && other.Left < left + width && top < other.Top + other.Height && other.Top < top + height);
            taken.Add((left, top, width, height));
        }
        Assert.NotEqual(0, refused);
        foreach (var (left, top, width, _) in taken)
            shelves.Return(left, top, width);
        Assert.True(shelves.TryTake(side, side, out _, out _));
    }
}
