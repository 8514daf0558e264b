namespace Quarvel.Corvane.Customization;

/// <summary>
/// Changes how the player's ships look. The looks of each composition, its last placement, which others see, and the paint that he prefers
/// for a ship always change together: they are stored in one save, then <see cref="Profile.On_UnitFleetTypesInFleetSetupChanged"/> tells
/// every screen.
/// </summary>
public static class ShipLooks
{
    static readonly FleetSetupType[] compositions = [FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian];

    /// <summary>Lets a nation's ship or a special one take a place in a fleet, in the paint that the player prefers for it.</summary>
    public static void Equip(FleetSetupType composition, UnitType unitType, int unitId, FleetType fleetType, int uniqueBattleUnitId) =>
        Change(looks =>
        {
            if (looks.FleetSetupType != composition || looks.GetUnitCustomization(unitType, unitId) is not { } place)
                return false;
            place.ChangeFleetType(fleetType, uniqueBattleUnitId);
            return true;
        });

    /// <summary>Paints a ship, in whatever fleet it sails, now and later. No code is its nation's own paint.</summary>
    public static void Paint(UnitType unitType, FleetType fleetType, int uniqueBattleUnitId, string? shortCodePaintJob) =>
        Paint([(unitType, fleetType, uniqueBattleUnitId)], shortCodePaintJob);

    /// <summary>Paints all ships that sail in a composition.</summary>
    public static void PaintFleet(FleetSetupType composition, string? shortCodePaintJob) =>
        Paint([.. Profile.GetFleetCustomization(composition)?.Units.Select(static unit => unit.Ship) ?? []], shortCodePaintJob);

    static void Paint(HashSet<(UnitType UnitType, FleetType FleetType, int Id)> ships, string? shortCodePaintJob)
    {
        // Said aloud: an older choice would come back from the player's other devices where this one is silent.
        var code = string.IsNullOrEmpty(shortCodePaintJob) ? PaintJobCode.Default : PaintJobCode.Normalize(shortCodePaintJob);
        Change(
            looks =>
            {
                var painted = looks.Units.Where(unit => ships.Contains(unit.Ship)).ToList();
                painted.ForEach(unit => unit.ShortCodePaintJob = code);
                return painted.Count > 0;
            },
            () =>
            {
                foreach (var (unitType, fleetType, id) in ships)
                    Blueprint.SetPreferredPaintJobShortCode(unitType, fleetType, id, code);
                Profile.Instance.Blueprints.Save();
            });
    }

    /// <summary>Each composition is asked whether it changes.</summary>
    static void Change(Func<FleetCustomization, bool> change, Action? before = null)
    {
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            before?.Invoke();
            foreach (var looks in compositions.Select(Profile.GetFleetCustomization).OfType<FleetCustomization>().Where(change))
            {
                Profile.SaveFleetCustomization(looks);
                var placement = Profile.GetCurrentFleetSetup(looks.FleetSetupType);
                Profile.InjectCustomization(placement);
                Profile.SetCurrentFleetSetup(placement);
            }
        });
        BAASManager.Existing?.UploadPaintJobInventoryData();
        Profile.RaiseEvent_UnitsFleetTypesInFleetSetupChanged(Profile.Instance.CurrentFleetSetup);
    }
}
