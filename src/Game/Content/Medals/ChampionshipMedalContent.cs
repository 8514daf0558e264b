using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>Registers the medals of championships and knockout matches. The figure tells the tier, or how many have played.</summary>
static class ChampionshipMedalContent
{
    public const string PicturePath = "Textures/ChampionshipMedals/";
    public const int Tiers = 9;

    public static void Register(Assets assets)
    {
        for (var tier = 1; tier <= Tiers; tier++)
        {
            var (number, metal) = (tier.ToString(CultureInfo.InvariantCulture), tier <= 3 ? "gold" : tier <= 6 ? "silver" : "bronze");
            Add("Championship_Tier_" + number, "star", metal, ("7d1220", "e6c75a"), number);
            Add("Weekly_Tier_" + number, "round", metal, ("12284a", "e9eef4"), number);
        }
        foreach (var players in new[] { "4", "8" })
            Add($"EliminationMatchMedal{players}Player", "cross", "gold", ("7a3fa0", "e6c75a"), players);

        void Add(string name, string form, string metal, (string, string) ribbon, string figure) => assets.Register<Image>(
            PicturePath + name, () => new DrawnImage(
                MedalPainter.Width, MedalPainter.Height, canvas => MedalPainter.Paint(canvas, form, metal, ribbon, figure, flag: null)));
    }
}
