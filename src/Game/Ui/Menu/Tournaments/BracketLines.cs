using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Leads from each game of the bracket to the next one. The winners' way is gold.</summary>
sealed class BracketLines : Visual
{
    const float Thickness = 2;
    readonly List<(Element From, Element To, bool IsWon)> ways = [];

    public void Clear() => ways.Clear();
    public void Add(Element from, Element to, bool isWon) => ways.Add((from, to, isWon));

    protected override void Paint(Painter painter, Area area)
    {
        // Gold lies over what it shares with a way that nobody has gone yet.
        foreach (var isGold in new[] { false, true })
        {
            foreach (var (from, to, isWon) in ways)
            {
                if (isWon == isGold)
                    Draw(painter, from, to, isGold ? Look.Gold : Look.Line);
            }
        }
    }

    static void Draw(Painter painter, Element from, Element to, Rgba color)
    {
        var start = Middle(from) + new Vector2(from.Width / 2, 0);
        var end = Middle(to) - new Vector2(to.Width / 2, 0);
        var bend = (start.X + end.X) / 2;
        Fill(new(start.X, start.Y), new(bend, start.Y));
        Fill(new(bend, Math.Min(start.Y, end.Y)), new(bend, Math.Max(start.Y, end.Y)));
        Fill(new(bend, end.Y), new(end.X, end.Y));

        void Fill(Vector2 low, Vector2 high) => painter.Fill(
            new Area(low.X - (Thickness / 2), low.Y - (Thickness / 2), high.X - low.X + Thickness, high.Y - low.Y + Thickness), color);
    }

    /// <summary>All of them stand in the element that is painted, whose pivot is its middle.</summary>
    static Vector2 Middle(Element game) => new(game.LocalPosition.X, game.LocalPosition.Y);
}
