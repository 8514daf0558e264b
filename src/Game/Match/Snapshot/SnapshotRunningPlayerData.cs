namespace Quarvel.Corvane;

/// <summary>What a stored match knows of one player beyond his record: points, extra finds and the shots that he has left.</summary>
public sealed class SnapshotRunningPlayerData
{
    const string ExtraLoot = "xtraLoot";
    const string RemainingShots = "remShots";

    public SnapshotRunningPlayerData() { }

    /// <summary>Fails for what can't be read, on which the match would break while its boards are laid.</summary>
    public SnapshotRunningPlayerData(Record dict)
    {
        CurrentPoints = QVHelper.SafeFloatCast(dict["cPts"]);
        Data = dict["dta"] as Record ?? [];
        _ = (ReadFinds(), QVHelper.SafeIntCast(Data.GetValueOrDefault(RemainingShots)));
    }

    public float CurrentPoints { get; private init; }
    public Record Data { get; private init; } = [];

    /// <summary>The shots are only written while the player's turn goes on.</summary>
    public static SnapshotRunningPlayerData Of(Player player, bool isShooting)
    {
        var data = new Record();
        var extra = player.ListLoot.FindAll(static loot => loot.IsExtraLoot);
        if (extra.Count > 0)
            data[ExtraLoot] = extra.ConvertAll<object?>(static loot => loot.ToDictionary());
        var manager = GameStateManager.Instance;
        if (isShooting && manager.CurrentRemainingShots >= 0 && ReferenceEquals(manager.CurrentPlayer, player))
            data[RemainingShots] = (long)(manager.CurrentRemainingShots > 0 ? manager.CurrentRemainingShots : manager.MaxShots);
        return new SnapshotRunningPlayerData { CurrentPoints = player.Points, Data = data };
    }

    public Record ToDictionary() => new() { ["cPts"] = CurrentPoints, ["dta"] = Data };

    public void SetData(Player player)
    {
        foreach (var loot in ReadFinds())
        {
            // Where nobody has shot, nothing was found.
            if (loot.IsExtraLoot && player.Opponent!.Grid.GetTile(loot.Position) is { } tile && tile.GetOccupyingUnit() is null
                && tile.GridMarker.Alive() is { } marker)
            {
                marker.RemoveFromPosition(tile);
                GridMarker.SetLootMarker(tile, animate: false);
            }
            player.ListLoot.Add(loot);
        }
        Data.Read(RemainingShots, value =>
        {
            var shots = QVHelper.SafeIntCast(value);
            // Only where each ship afloat fires once can a sinking have cost shots.
            GameStateManager.Instance.CurrentRemainingShots = GameSetup.Instance.RuleType == RuleType.Chain
                ? Math.Min(shots, player.RemainingShips) : shots;
        });
    }

    List<Loot> ReadFinds() =>
    [
        .. (Data.GetValueOrDefault(ExtraLoot) as List<object?> ?? []).OfType<Record>().Take(Loot.MostOnBoard).Select(static entry => new Loot(entry)),
    ];
}
