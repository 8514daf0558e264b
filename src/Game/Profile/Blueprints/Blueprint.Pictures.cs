namespace Quarvel.Corvane;

public sealed partial class Blueprint
{
    /// <summary>The outline from the side, bow to the right.</summary>
    public Image? GetSideSilhouette() => Picture("silSide", UnitType, FleetType);

    /// <summary>The outline from above, bow to the right.</summary>
    public Image? GetTopSilhouette() => Picture("silTop", UnitType, FleetType);

    /// <summary>As the ship stands on a shelf, in this paint. Each of these answers once, in need with the neutral ship of its kind.</summary>
    public void LoadPerspectiveSprite(Action<Image?> callback, PaintJobCode paint = default)
    {
        var design = new ShipDesign(UnitType, FleetType, UniqueBattleUnitId);
        if (design.IsOurs && design.In(paint) is var painted && painted != design)
        {
            callback(ShipContent.Perspective(painted));
            return;
        }
        if (IsUnique && BattleUnitData is null)
            Host.Current.Log.Warning($"[Blueprint] BattleUnitData is missing for: {ShortCode}");
        if (BattleUnitData is { } data)
            data.LoadPerspectiveSprite(image => callback(image ?? Neutral("persp", UnitType)));
        else
            callback(IsUnique ? Neutral("persp", UnitType) : Picture("persp", UnitType, FleetType));
    }

    /// <summary>As a card of this width shows it: a ship that is the player's in his paint, another one as far as its plans reach.</summary>
    public Image Draw(int width) => IsCompleted
        ? Draw(MaxAmount, ShipStand.OnShelf(UnitType, width), PaintJobCode.Read(PreferredPaintJobShortCode))
        : Draw(CurrentAmount, width);

    /// <summary>The ship as far as so many of its plans reach.</summary>
    public Image Draw(int amount, int width) => Draw(amount, ShipStand.OnShelf(UnitType, width));

    public Image Draw(int amount, ShipStand stand, PaintJobCode paint = default)
    {
        var design = new ShipDesign(UnitType, FleetType, UniqueBattleUnitId);
        return ShipPictures.Drawing(
            ShipArchive.Current, (design.IsOurs ? design : design with { Id = 0 }).In(paint), Math.Clamp(amount / (float)MaxAmount, 0, 1), stand);
    }

    /// <summary>From above, as the ship lies on the board.</summary>
    public void Load2DSprite(Action<Image?> callback)
    {
        if (BattleUnitData is { } data)
            data.LoadGridSprite(image => callback(image ?? Neutral("sprite", UnitType)));
        else
            callback(IsUnique ? Neutral("sprite", UnitType) : Picture("sprite", UnitType, FleetType));
    }

    static Image? Neutral(string view, UnitType unitType) => Picture(view, unitType, FleetType.Neutral);

    static Image? Picture(string view, UnitType unitType, FleetType fleetType)
    {
        var (assets, key) = (Host.Current.Assets, view + BattleUnit.GetUnitModelName(unitType, fleetType));
        return assets.Has<Image>(key) ? assets.Load<Image>(key) : fleetType == FleetType.Neutral ? null : Neutral(view, unitType);
    }
}
