using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// A captain who knows which ships are still afloat and follows up his hits. It thinks on a plain map of the board, so that a choice
/// costs next to nothing.
/// </summary>
public abstract class HunterAI : AI
{
    const int WeightOfSinking = 5000;
    const int EdgeOfWeights = 10;
    readonly List<Tile> hitlist = [];
    bool[] open = [];

    /// <summary>The opponent's ships afloat.</summary>
    protected List<BattleUnit> ListRemainingUnits { get; } = [];

    /// <summary>The hits on ships that are still afloat.</summary>
    protected IReadOnlyList<Tile> Hits => hitlist;
    protected int BoardSize => OpponentGrid.GridSize;
    protected override int ChanceOfMiss => 95 - (10 * ListRemainingUnits.Count);

    public override void Init(Player p)
    {
        base.Init(p);
        ListRemainingUnits.Clear();
        ListRemainingUnits.AddRange(p.Opponent!.ListUnits.Where(static unit => !unit.IsDestroyedShip));
        hitlist.Clear();
        hitlist.AddRange(
            OpponentGrid.Tiles.Where(static tile => tile.GridMarker.Alive() is GMHit && tile.GetOccupyingUnit() is { IsDestroyedShip: false }));
    }

    public override void OnShotHit(Tile targetTile) => hitlist.Add(targetTile);

    public override void OnUnitDestroyed(BattleUnit unit)
    {
        foreach (var cell in unit.Connectors)
            hitlist.Remove(cell.ConnectedTile!);
        ListRemainingUnits.Remove(unit);
    }

    protected sealed override Tile? ChooseTile()
    {
        open = [.. OpponentGrid.Tiles.Select(static tile => tile.IsPlain())];
        return hitlist.Count > 0 ? GetBestAdjacentTile() : Search();
    }

    /// <summary>The choice while no ship is known.</summary>
    protected abstract Tile? Search();

    /// <summary>The hits that are weighed together.</summary>
    protected abstract IEnumerable<List<Tile>> GroupHits();

    protected bool IsOpen(int column, int row) => open[column + (row * BoardSize)];

    Tile GetBestAdjacentTile()
    {
        var best = new List<Tile>();
        var bestPriority = 0;
        foreach (var group in GroupHits())
        {
            foreach (var candidate in GetOpenNeighbours(group))
            {
                var priority = GetBestValueForTargetPoint([.. group, candidate]);
                if (priority > bestPriority)
                    best.Clear();
                if (priority < bestPriority)
                    continue;
                bestPriority = priority;
                best.Add(candidate);
            }
        }
        return best.Count > 0 ? Host.Current.Chance.Pick(best) : RandomTile();
    }

    List<Tile> GetOpenNeighbours(List<Tile> group)
    {
        var found = new List<Tile>();
        foreach (var hit in group)
        {
            foreach (var step in new Vector2[] { new(0, -1), new(-1, 0), new(1, 0), new(0, 1) })
            {
                if (OpponentGrid.GetTile(hit.GridPosition + step) is { } tile && !found.Contains(tile) && tile.IsPlain()
                    && AvailableTiles.Contains(tile))
                    found.Add(tile);
            }
        }
        return found;
    }

    /// <summary>How well the places that the remaining ships could take agree with all these tiles being one ship.</summary>
    internal int GetBestValueForTargetPoint(List<Tile> hits)
    {
        var size = BoardSize;
        var struck = new bool[size * size];
        int left = size, up = size, right = 0, down = 0;
        foreach (var hit in hits)
        {
            var (x, y) = ((int)hit.GridPosition.X, (int)hit.GridPosition.Y);
            struck[x + (y * size)] = true;
            (left, up, right, down) = (Math.Min(left, x), Math.Min(up, y), Math.Max(right, x), Math.Max(down, y));
        }
        var value = 0;
        foreach (var unit in ListRemainingUnits)
        {
            foreach (var pattern in ShipPattern.Of(unit.UnitType))
            {
                if (right - left > pattern.Width || down - up > pattern.Height)
                    continue;
                var weight = WeightOf(pattern);
                for (var column = left - pattern.Width; column < right + pattern.Width; column++)
                {
                    for (var row = up - pattern.Height; row < down + pattern.Height; row++)
                    {
                        var covered = CountStruck(pattern, column, row);
                        if (covered < 0)
                            continue;
                        value += covered * pattern.Cells.Length;
                        if (covered != hits.Count)
                            continue;
                        value += weight;
                        if (covered == pattern.Cells.Length)
                            value += WeightOfSinking * covered;
                    }
                }
            }
        }
        return value;

        // The fewer places a ship could take around the hits, the more each of them says.
        int WeightOf(ShipPattern pattern)
        {
            var area = (Clamp(right + pattern.Width) - Clamp(left - pattern.Width)) * (Clamp(down + pattern.Height) - Clamp(up - pattern.Height));
            return area == 0 ? 0 : 1000 / area;
        }

        static int Clamp(int edge) => Math.Clamp(edge, 0, EdgeOfWeights);

        int CountStruck(ShipPattern pattern, int column, int row)
        {
            var count = 0;
            foreach (var (x, y) in pattern.Cells)
            {
                var (atX, atY) = (column + x, row + y);
                if (atX < 0 || atY < 0 || atX >= size || atY >= size)
                    return -1;
                if (struck[atX + (atY * size)])
                    count++;
                else if (!open[atX + (atY * size)])
                    return -1;
            }
            return count;
        }
    }
}
