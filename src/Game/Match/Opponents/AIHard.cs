namespace Quarvel.Corvane;

/// <summary>Searches where most of the remaining ships would fit, and follows up its hits ship by ship.</summary>
public class AIHard : HunterAI
{
    const int OpenTilesOfFreeSalvo = 97;

    protected override Tile? Search()
    {
        var fits = CreateSearchMap();
        Drop(tile => fits[IndexOf(tile)] == 0);
        if (AvailableTiles.Count == 0)
            return null;
        // Among equal tiles no corner of the board comes first.
        Host.Current.Chance.Shuffle(AvailableTiles);
        var map = AvailableTiles.OrderByDescending(tile => fits[IndexOf(tile)]).ToList();
        // The first shots of a salvo are spread over the whole board.
        var count = RuleSet.IsSimultaneous && AvailableTiles.Count >= OpenTilesOfFreeSalvo ? AvailableTiles.Count : map.Count * 10 / 100;
        var tile = map[count > 1 ? Host.Current.Chance.Range(0, count) : 0];
        return IsEasyCheatingAIActive ? GetCheatedTargetTile(tile) : tile;
    }

    protected override IEnumerable<List<Tile>> GroupHits() => Hits.GroupBy(static hit => hit.GetOccupyingUnit()).Select(static ship => ship.ToList());

    /// <summary>For each tile how many shapes of the remaining ships could still cover it.</summary>
    int[] CreateSearchMap()
    {
        var size = BoardSize;
        var fits = new int[size * size];
        var covered = new bool[size * size];
        foreach (var pattern in ListRemainingUnits.SelectMany(static unit => ShipPattern.Of(unit.UnitType)))
        {
            Array.Clear(covered);
            for (var column = 0; column <= size - pattern.Width; column++)
            {
                for (var row = 0; row <= size - pattern.Height; row++)
                {
                    if (!Array.TrueForAll(pattern.Cells, cell => IsOpen(column + cell.X, row + cell.Y)))
                        continue;
                    foreach (var (x, y) in pattern.Cells)
                        covered[column + x + ((row + y) * size)] = true;
                }
            }
            for (var i = 0; i < fits.Length; i++)
                fits[i] += covered[i] ? 1 : 0;
        }
        return fits;
    }

    int IndexOf(Tile tile) => (int)tile.GridPosition.X + ((int)tile.GridPosition.Y * BoardSize);
}
