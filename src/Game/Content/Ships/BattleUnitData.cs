using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A special ship. It names its models and pictures by their content keys; they are loaded when somebody asks.</summary>
public sealed class BattleUnitData
{
    public BattleUnitData() { }

    /// <summary>A ship of our own yard.</summary>
    public BattleUnitData(SpecialShip ship)
    {
        (UnitType, FleetType, Id, _) = ship.Design;
        var name = ship.Design.Name;
        (GridSprite, PerspectiveSprite, UnitModel, GridUnitModel) = ($"sprite{name}", $"persp{name}", $"model{name}", $"gridmodel{name}");
        LocalizationKey = $"ship_{ship.Name}";
        if (UnitType == UnitType.Carrier)
            AnimationTriggers = ["AircraftStart", "AircraftFly", "AircraftFly2"];
    }

    public FleetType FleetType { get; init; }
    public UnitType UnitType { get; init; }

    /// <summary>Tells the special ships of a fleet and kind apart.</summary>
    public int Id { get; init; }

    public string? GridSprite { get; init; }
    public string? PerspectiveSprite { get; init; }
    public string? UnitModel { get; init; }
    public string? GridUnitModel { get; init; }
    public Vector3 OffsetGridSprite { get; init; }
    public Vector3 ScaleGridSprite { get; init; } = Vector3.One;
    public IReadOnlyList<string> AnimationTriggers { get; init; } = ["TurretsLeft", "TurretsRight"];
    public string LocalizationCategory { get; init; } = "Custom";
    public string LocalizationKey { get; init; } = "";

    public string ShortCode => BattleUnitShortCode.GetBattleUnitShortCode(FleetType, UnitType, Id);
    public string LocalizedName => Texts.Of(LocalizedTerm);
    public string LocalizedTerm => $"{LocalizationCategory}/{LocalizationKey}";

    /// <summary>Each answers once, with none when the content is missing.</summary>
    public void LoadUnitModel(Action<ObjectTemplate?> onComplete) => Load(UnitModel, AssetType.Template, onComplete);
    public void LoadGridUnitModel(Action<ObjectTemplate?> onComplete) => Load(GridUnitModel, AssetType.Template, onComplete);
    public void LoadGridSprite(Action<Image?> onComplete) => Load(GridSprite, AssetType.Sprite, onComplete);
    public void LoadPerspectiveSprite(Action<Image?> onComplete) => Load(PerspectiveSprite, AssetType.Sprite, onComplete);

    static void Load<T>(string? key, AssetType type, Action<T?> onComplete) where T : class =>
        AssetBundleManager.LoadContentAsset(key ?? "", asset => onComplete(asset as T), type);
}
