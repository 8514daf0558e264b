using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A special ship. It names its models and pictures by their content keys; they are loaded when somebody asks.</summary>
public sealed class BattleUnitData
{
    public FleetType fleetType { get; init; }
    public UnitType unitType { get; init; }

    /// <summary>Tells the special ships of a fleet and kind apart.</summary>
    public int id { get; init; }

    public string? gridSprite { get; init; }
    public string? perspectiveSprite { get; init; }
    public string? unitModel { get; init; }
    public string? gridUnitModel { get; init; }
    public Vector3 offsetGridSprite { get; init; }
    public Vector3 scaleGridSprite { get; init; } = Vector3.One;
    public IReadOnlyList<string> animationTriggers { get; init; } = ["TurretsLeft", "TurretsRight"];
    public string localizationCategory { get; init; } = "Custom";
    public string localizationKey { get; init; } = "";

    public string ShortCode => BattleUnitShortCode.GetBattleUnitShortCode(fleetType, unitType, id);
    public string LocalizedName => QVHelper.GetLocalizedString(localizationKey, localizationCategory);
    public string LocalizedTerm => $"{localizationCategory}/{localizationKey}";

    /// <summary>Each answers once, with none when the content is missing.</summary>
    public void LoadUnitModel(Action<ObjectTemplate?> onComplete) => Load(unitModel, AssetType.Template, onComplete);
    public void LoadGridUnitModel(Action<ObjectTemplate?> onComplete) => Load(gridUnitModel, AssetType.Template, onComplete);
    public void LoadGridSprite(Action<Image?> onComplete) => Load(gridSprite, AssetType.Sprite, onComplete);
    public void LoadPerspectiveSprite(Action<Image?> onComplete) => Load(perspectiveSprite, AssetType.Sprite, onComplete);

    static void Load<T>(string? key, AssetType type, Action<T?> onComplete) where T : class =>
        AssetBundleManager.LoadContentAsset(key ?? "", asset => onComplete(asset as T), type);
}
