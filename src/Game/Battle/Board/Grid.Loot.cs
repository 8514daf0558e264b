using System.Globalization;

namespace Quarvel.Corvane;

public sealed partial class Grid
{
    const int MostAttempts = 500;

    /// <summary>What drifts under this board's tiles.</summary>
    public List<Loot> AllLoot { get; private set; } = [];

    /// <summary>Hides one more item at random, which is made when its tile is known; none when no tile may take it.</summary>
    public Loot? AddSingleLoot(int index, Func<Loot> make)
    {
        var chance = Host.Current.Chance;
        for (var attempt = 0; attempt < MostAttempts; attempt++)
        {
            var (x, y) = (chance.Range(0, GridSize), chance.Range(0, GridSize));
            var tile = Tiles[x + (y * GridSize)];
            if (tile.Units.Count > 0 || tile.Loot is not null || !RSExtensionKeepDistance.IsLootPositionValid(x, y, this))
                continue;
            var loot = make();
            loot.Position = tile.GridPosition;
            tile.Loot = loot;
            AllLoot.Add(loot);
            return loot;
        }
        Host.Current.Log.Error(string.Create(
            CultureInfo.InvariantCulture, $"[Grid] AddSingleLoot: no valid tile found after {MostAttempts} attempts on grid '{Owner.Name}'. Loot index {index} skipped."));
        return null;
    }

    /// <summary>Installs a complete list, as a peer or a stored match brings it.</summary>
    public void SetLoot(List<Loot> loot)
    {
        ResetLoot();
        AllLoot = loot;
        foreach (var item in loot)
        {
            if (GetTile(item.Position) is { } tile)
                tile.Loot = item;
        }
    }

    public void ResetLoot()
    {
        foreach (var item in AllLoot)
        {
            if (GetTile(item.Position) is { } tile)
                tile.Loot = null;
        }
        AllLoot = [];
    }

    public List<Loot> GetLoot() => AllLoot;
}
