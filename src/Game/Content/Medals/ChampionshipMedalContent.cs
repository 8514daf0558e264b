/*
 * Registers drawn pictures under keys made of a folder, a name and a tier or a number of players.
 * One loop over the tiers fills both folders, and the two knockout medals follow. Add is the short
 * way into the championship folder; everything ends in AddAt, which hands the painting to
 * MedalPainter.
 */
using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>Registers the medals of championships and knockout matches. The figure tells the tier, or how many have played.</summary>
static class ChampionshipMedalContent
{
    public const string PicturePath = "Textures/ChampionshipMedals/";
    /// <summary>
    /// MedalDesigns.Sign has figures for 1 to 9, so a tenth tier would also need a sign there.
    /// </summary>
    public const int Tiers = 9;

    /// <summary>The medals of tournaments, which pay points for adornments, have another ribbon.</summary>
    public const string TournamentPath = "Textures/LeaderboardMedals/";
    public const int TournamentTiers = 7;

    public static void Register(Assets assets)
    {
        for (var tier = 1; tier <= Tiers; tier++)
        {
            // Three tiers share a metal: 1 to 3 gold, 4 to 6 silver, 7 to 9 bronze.
            var (number, metal) = (tier.ToString(CultureInfo.InvariantCulture), tier <= 3 ? "gold" : tier <= 6 ? "silver" : "bronze");
            Add("Championship_Tier_" + number, "star", metal, ("7d1220", "e6c75a"), number);
            Add("Weekly_Tier_" + number, "round", metal, ("12284a", "e9eef4"), number);
            // Tiers 8 and 9 get the two championship medals and no tournament ones, whose only
            // bronze tier is therefore 7.
            if (tier > TournamentTiers)
                continue;
            AddAt(TournamentPath, "Monthly_Tier_" + number, "rose", metal, ("0f5a4a", "e6c75a"), number);
            AddAt(TournamentPath, "Weekly_Tier_" + number, "round", metal, ("0f5a4a", "e9eef4"), number);
        }
        foreach (var players in new[] { "4", "8" })
            Add($"EliminationMatchMedal{players}Player", "cross", "gold", ("7a3fa0", "e6c75a"), players);

        void Add(string name, string form, string metal, (string, string) ribbon, string figure) =>
            AddAt(PicturePath, name, form, metal, ribbon, figure);

        // The drawing routine captures the parameters of this call, so each picture keeps its own
        // metal, ribbon and figure after the loop has moved on.
        void AddAt(string path, string name, string form, string metal, (string, string) ribbon, string figure) => assets.Register<Image>(
            path + name, () => new DrawnImage(
                MedalPainter.Width, MedalPainter.Height, canvas => MedalPainter.Paint(canvas, form, metal, ribbon, figure, flag: null)));
    }
}
