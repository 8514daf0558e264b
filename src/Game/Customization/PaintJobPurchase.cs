namespace Quarvel.Corvane.Customization;

/// <summary>Buys paints with universal blueprints. A ship wears what it has got, and rises by the level that would have brought it.</summary>
public static class PaintJobPurchase
{
    /// <param name="done">Hears whether the player had enough.</param>
    public static void Buy(Blueprint ship, PaintJobCode paint, Action<bool> done, Action<ErrorDetails> failed) =>
        BAASManager.Instance.UnlockPaintJobWithFreeBlueprints(
            ship, PaintJobData.GetPaintJobId(paint), new PaintJobData(ship.UnitType, paint).CostInUniBlueprints,
            consumed =>
            {
                if (consumed > 0)
                    Receive(ship, paint);
                done(consumed > 0);
            },
            failed);

    /// <summary>The paint that was sold for this wish.</summary>
    public static void Receive(UnlockPaintJob wish)
    {
        var paint = PaintJobCode.All.FirstOrDefault(code => PaintJobData.GetPaintJobId(code) == wish.ColorId);
        if (paint != default && Profile.GetBlueprint((UnitType)wish.Ut, (FleetType)wish.Ft, wish.Ubuid) is { } ship)
            Receive(ship, paint);
    }

    static void Receive(Blueprint ship, PaintJobCode paint)
    {
        var code = paint.ToString();
        // A screen may hold another copy of the ship; what that one learns, nobody keeps.
        ship = Profile.GetBlueprint(ship.UnitType, ship.FleetType, ship.UniqueBattleUnitId) ?? ship;
        ship.Experience.AddPaintJobAndUpdateLevel(code);
        ShipLooks.Paint(ship.UnitType, ship.FleetType, ship.UniqueBattleUnitId, code);
        Tracker.Instance.OnUnlockPaintJobWithUniblueprints(ship.UnitType.ToString(), PaintJobData.GetPaintJobId(paint));
    }
}
