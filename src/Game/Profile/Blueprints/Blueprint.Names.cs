/*
 * Derives a ship's codes and names from its nation, kind and catalogue number. A special ship
 * takes its name from its catalogue entry, the others from a key made of their kind. Names go
 * through Texts, while the codes are the same in every language.
 */
namespace Quarvel.Corvane;

public sealed partial class Blueprint
{
    /// <summary>
    /// Stays null until a lookup succeeds, so a missing entry is looked up again at each read and a
    /// found one is kept.
    /// </summary>
    BattleUnitData? special;

    public string ShortCode => BattleUnitShortCode.GetBattleUnitShortCode(FleetType, UnitType, UniqueBattleUnitId);

    /// <summary>The catalogue's entry of a special ship; it may come later than the blueprint.</summary>
    public BattleUnitData? BattleUnitData => IsUnique ? special ??= BattleUnitIndex.Instance.GetData(ShortCode) : null;

    public string? CountryCode => GetCountryCodeForFleet(FleetType);

    public string GetLocalizedUnitTypeName()
    {
        if (!IsUnique || BattleUnitData is not null)
            return Texts.Of(GetUnitTypeLocalizationKey());
        Host.Current.Log.Warning($"There's no data for: {ShortCode}!");
        // Without its entry, a German cruiser numbered 7 is called GermanCruiser_7; the key would
        // give only the general name of its kind.
        return FormattableString.Invariant($"{FleetType}{UnitType}_{UniqueBattleUnitId}");
    }

    public string GetUnitTypeLocalizationKey() => BattleUnitData?.LocalizedTerm ?? "unitTypeName_" + UnitType;
    public string GetLocalizedFleetTypeName() => GetLocalizedFleetTypeName(FleetType);
    public static string GetLocalizedFleetTypeName(FleetType fleetType) => Texts.Of("fleetTypeName_" + fleetType);

    /// <summary>The nation's flag goes by this code, too.</summary>
    public static string? GetCountryCodeForFleet(FleetType fleetType) => fleetType switch
    {
        FleetType.Neutral => "NEUT",
        FleetType.German => "DE",
        FleetType.US => "US",
        FleetType.UK => "GB",
        FleetType.French => "FR",
        FleetType.Mexican => "MX",
        FleetType.Spanish => "ES",
        FleetType.Turkish => "TR",
        FleetType.Italian => "IT",
        FleetType.Polish => "PL",
        FleetType.Russian => "RU",
        FleetType.Japanese => "JP",
        FleetType.Brazil => "BR",
        FleetType.Indian => "IN",
        _ => null,
    };
}
