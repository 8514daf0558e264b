namespace Quarvel.Corvane;

/// <summary>A computer captain. It places its own fleet, chooses tiles and hears of the outcome of its shots.</summary>
public class AI
{
    const int MostRedraws = 10;

    protected Grid Grid { get; private set; } = null!;
    protected Grid OpponentGrid { get; private set; } = null!;
    protected Player Player { get; private set; } = null!;

    /// <summary>The tiles that it may still choose.</summary>
    protected List<Tile> AvailableTiles { get; private set; } = [];

    /// <summary>The opponent's ships that were hit at least once.</summary>
    protected List<BattleUnit> ListHitUnits { get; } = [];

    /// <summary>How many ships it has hit itself.</summary>
    public int UnitsHitSinceActivation { get; protected set; }

    /// <summary>Seconds before it aims, where it stands in for a person.</summary>
    public virtual float ShootDelay => 0;

    /// <summary>It misses on purpose until the player has won a few games.</summary>
    public virtual bool IsEasyCheatingAIActive =>
        Profile.Instance.Statistics.SinglePlayer.Total.Wins < RemoteConfigManager.WonGamesUntilEasyAiStopsLosing;

    /// <summary>How likely it gives up a hit, in percent; may be below 0.</summary>
    protected virtual int ChanceOfMiss => 95;

    /// <summary>Begins from the shots that are on the board already.</summary>
    public virtual void Init(Player p)
    {
        Player = p;
        Grid = p.Grid;
        OpponentGrid = p.Opponent!.Grid;
        AvailableTiles = [.. OpponentGrid.Tiles.Where(static tile => tile.IsPlain())];
        ListHitUnits.Clear();
        ListHitUnits.AddRange(OpponentGrid.Tiles.Where(static tile => tile.GridMarker.Alive() is GMHit)
            .Select(static tile => tile.GetOccupyingUnit()).OfType<BattleUnit>().Distinct());
    }

    public virtual void PlaceFleet() => Grid.PlaceFleetRandom();

    /// <summary>The next tile to fire at; none on a board without an open tile.</summary>
    public Tile? GetTargetTile()
    {
        ClearAvailableTilesOfDuplicates();
        var tile = (AvailableTiles.Count > 0 ? ChooseTile() : null) ?? AnyOpenTile();
        if (tile is not null)
            AvailableTiles.Remove(tile);
        return tile;
    }

    /// <summary>The targets of a salvo; fewer when the board has no more open tiles.</summary>
    public virtual List<Tile> GetTargetTiles(int count)
    {
        var targets = new List<Tile>();
        while (targets.Count < count && AvailableTiles.Count > 0 && GetTargetTile() is { } tile && !targets.Contains(tile))
            targets.Add(tile);
        return targets;
    }

    public virtual void OnShotHit(Tile targetTile) { }
    public virtual void OnShotMissed(Tile targetTile) { }
    public virtual void OnUnitDestroyed(BattleUnit unit) { }

    /// <summary>A shot for a player who does not fire himself.</summary>
    public static Tile? GetRandomTargetTile(Player player)
    {
        var open = player.Opponent!.Grid.Tiles.FindAll(static tile => tile.IsPlain());
        return open.Count > 0 ? Host.Current.Chance.Pick(open) : null;
    }

    /// <summary>The level's own choice; there is at least one open tile.</summary>
    protected virtual Tile? ChooseTile() => IsEasyCheatingAIActive ? GetCheatedTargetTile(null) : RandomTile();

    protected Tile RandomTile() => Host.Current.Chance.Pick(AvailableTiles);

    protected void Drop(Predicate<Tile> useless) => AvailableTiles.RemoveAll(useless);

    /// <summary>Draws again where the tile would be a hit, most of the time.</summary>
    protected Tile GetCheatedTargetTile(Tile? tile)
    {
        tile ??= RandomTile();
        for (var attempt = 0; attempt < MostRedraws && tile.GetOccupyingUnit() is not null
            && Host.Current.Chance.Range(0, 100) < ChanceOfMiss; attempt++)
            tile = RandomTile();
        return tile;
    }

    /// <summary>Forgets tiles that have been shot at or given away.</summary>
    protected void ClearAvailableTilesOfDuplicates() => AvailableTiles.RemoveAll(static tile => !tile.IsPlain());

    /// <summary>Tiles that it had ruled out, when nothing else is left.</summary>
    Tile? AnyOpenTile() => GetRandomTargetTile(Player);
}
