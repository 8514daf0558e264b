using System.Globalization;

namespace Quarvel.Corvane;

public sealed partial class Grid
{
    const int MostAttempts = 500;

    /// <summary>What drifts under this board's tiles.</summary>
    public List<Loot> allLoot { get; private set; } = [];

    /// <summary>Hides one more item; none when no tile may take it.</summary>
    public Loot? AddSingleLoot(int index)
    {
        var chance = Host.Current.Chance;
        for (var attempt = 0; attempt < MostAttempts; attempt++)
        {
            var (x, y) = (chance.Range(0, gridSize), chance.Range(0, gridSize));
            var tile = tiles[x + (y * gridSize)];
            if (tile.units.Count > 0 || tile.loot is not null || !RSExtensionKeepDistance.IsLootPositionValid(x, y, this))
                continue;
            var loot = Loot.GetAvailableRandomLoot();
            loot.position = tile.gridPosition;
            Loot.SetAmountForLoot(loot, index);
            tile.loot = loot;
            allLoot.Add(loot);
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
        allLoot = loot;
        foreach (var item in loot)
        {
            if (GetTile(item.position) is { } tile)
                tile.loot = item;
        }
    }

    public void ResetLoot()
    {
        foreach (var item in allLoot)
        {
            if (GetTile(item.position) is { } tile)
                tile.loot = null;
        }
        allLoot = [];
    }

    public List<Loot> GetLoot() => allLoot;
}
