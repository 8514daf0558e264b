namespace Brinewake.Wire;

/// <summary>A player as his game tells others of him: it decides how he looks, but what he has earned the server knows better.</summary>
public static class SelfDescription
{
    /// <summary>His placements on the boards, by <see cref="ChampionshipKeys"/>.</summary>
    public const string Placements = "chmpstats";

    /// <summary>Where his portrait lies, as the server has allowed it.</summary>
    public const string Picture = "pictureUrl";
    const string Laurel = "d_l";
    static readonly string[] portraits = ["avtr", "at"];

    /// <param name="known">What the server tells of him. What it has not counted is none there, and not believed.</param>
    public static void Correct(Record told, Record known)
    {
        told.Remove("zpd_" + Placements); // the same once more
        foreach (var (key, value) in known)
        {
            if (key == Picture || value is null)
                told.Remove(key);
            else
                told[key] = value;
        }
        foreach (var key in portraits)
        {
            if (told.GetValueOrDefault(key) is Record portrait && portrait.Remove("url") && known.GetValueOrDefault(Picture) is string address)
                portrait["url"] = address;
        }
        var laurel = (LaurelType)QVHelper.SafeIntCast(told.GetValueOrDefault(Laurel));
        if (!ChampionshipKeys.Earn(laurel, known.GetValueOrDefault(Placements) as Record ?? []))
            told.Remove(Laurel);
    }
}
