/*
 * Gathers the built-in designs of both effect kinds in one table, and answers by number, by
 * category or for what a player owns. The one instance is held by the asset store, which has Make
 * build it when it is not there. Only the program's own list is read.
 */
namespace Quarvel.Corvane;

/// <summary>All effects on plates and around portraits, by their numbers.</summary>
public sealed class PlayerPlateEffectIndex
{
    /// <summary>
    /// Plate and portrait effects share these numbers, and Add in Make throws when one comes twice.
    /// The sorting gives the list by category its order.
    /// </summary>
    readonly SortedDictionary<int, PlayerPlateEffectResourceData> effects = [];

    public static PlayerPlateEffectIndex Instance => Host.Current.Assets.GetOrMake(nameof(PlayerPlateEffectIndex), Make);

    public bool HasData(int id) => effects.ContainsKey(id);

    /// <summary>
    /// An unknown number is logged and gives null, which the list of owned effects then drops.
    /// </summary>
    public PlayerPlateEffectResourceData? GetData(int id)
    {
        if (!effects.TryGetValue(id, out var effect))
            Host.Current.Log.Warning($"Id {id} not found in Effect Resources!");
        return effect;
    }

    /// <summary>
    /// Whatever is not a portrait effect counts as one for the plate; with both flags false the
    /// list is empty.
    /// </summary>
    public List<PlayerPlateEffectResourceData> GetList(bool nameplateEffects, bool portraitEffects) =>
        [.. effects.Values.Where(effect => effect.CategoryId == PlateEffectData.PortraitCategory ? portraitEffects : nameplateEffects)];

    /// <summary>Those of the player's that this program knows.</summary>
    public List<PlayerPlateEffectResourceData> GetList(IEnumerable<PlateEffectData> owned) =>
        [.. owned.Select(effect => GetData(effect.Id)).OfType<PlayerPlateEffectResourceData>().OrderBy(static effect => effect.Id)];

    static PlayerPlateEffectIndex Make()
    {
        var index = new PlayerPlateEffectIndex();
        foreach (var design in AdornmentList.BuiltIn.Adornments)
        {
            if (design.Kind is AdornmentDesign.PlateEffect or AdornmentDesign.PortraitEffect)
                index.effects.Add(design.Id, new PlayerPlateEffectResourceData(design));
        }
        return index;
    }
}
