/*
 * Collects a player's medals for one leaderboard or for all, sorts them once in Init and shows as
 * many as there are slots. The whole sorted list and the chosen leaderboard are kept, because the
 * bubble made by Explain lists more medals than the row and words them differently when all
 * leaderboards stand together. ShowMedal draws a medal for both places. HasMedals asks the same
 * source as Init, so a caller can learn beforehand whether the row would stay hidden.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>The best medals that a player has won in championships and knockout matches. The pointer brings them all, each with its name.</summary>
public sealed class ChampionshipMedalDisplay : Component
{
    const float ListedHeight = 42;
    const int MostListed = 8;
    readonly int slots;
    readonly float height;
    List<ChampionshipMedal> medals = [];
    LeaderboardType board;

    ChampionshipMedalDisplay(int slots, float height) => (this.slots, this.height) = (slots, height);

    public static ChampionshipMedalDisplay Make(SceneObject parent, int slots, float height, string name = "Medals")
    {
        var row = Kit.Row(parent, name, height, spacing: 6);
        var display = row.Add(new ChampionshipMedalDisplay(slots, height));
        return display.Explained(display.Explain);
    }

    /// <summary>Shows the medals of one leaderboard, or of all with type None. Who has none shows nothing.</summary>
    public void Init(LeaderboardType leaderboard, ChampionshipStats championshipStats)
    {
        board = leaderboard;
        // The lowest tier comes first and, within a tier, the highest championship type; the slots
        // are filled from the front, so this order decides which medals are seen. The result is a
        // finished list, which the bubble reads later without asking the stats again.
        medals = [.. FindMedals(leaderboard, championshipStats)
            .OrderBy(static medal => medal.Tier).ThenByDescending(static medal => medal.ChampionshipType)];
        // Init may be called again, so the former medals go first. The loop runs over a copy
        // because destroying a child can change the collection it walks through.
        foreach (var old in Owner.Children.ToArray())
            old.Destroy();
        foreach (var medal in medals.Take(slots))
            ShowMedal(Owner, medal, height);
        Owner.Active = medals.Count > 0;
    }

    /// <summary>Whether it would show something.</summary>
    public static bool HasMedals(LeaderboardType leaderboard, ChampionshipStats stats) => FindMedals(leaderboard, stats).Any();

    /// <summary>
    /// Knockout medals come from a source of their own. For the other listed boards the
    /// championship medals are joined with the weekly ones, and None is passed on as it is; any
    /// board not named here yields no medals.
    /// </summary>
    static IEnumerable<ChampionshipMedal> FindMedals(LeaderboardType board, ChampionshipStats stats) => board switch
    {
        LeaderboardType.EliminationMatch => stats.GetEliminationMatchMedals(),
        LeaderboardType.None or LeaderboardType.Singleplayer or LeaderboardType.Quickmatch or LeaderboardType.BattleRatedMatch =>
            stats.GetMedals(board, LeaderboardChampionshipType.Championship).Concat(stats.GetMedals(board, LeaderboardChampionshipType.Weekly)),
        _ => [],
    };

    void Explain(SceneObject bubble)
    {
        Kit.Subtitle(bubble, board == LeaderboardType.None ? "Medals/LeaderboardMedals" : TermOf(board), name: "Title");
        foreach (var medal in medals.Take(MostListed))
        {
            var row = Kit.Row(bubble, "Medal", ListedHeight);
            ShowMedal(row, medal, ListedHeight);
            // ShowMedal may have added a count behind the picture. Index 1 moves the texts between
            // the two: picture, count, texts becomes picture, texts, count.
            var texts = Kit.Column(row, "Texts", 0).Sized(share: 1);
            // The names stand below each other, however often each was won.
            texts.SiblingIndex = 1;
            Kit.Note(texts, text: medal.GetPlacementDescription(), name: "Place").Tint = Look.Text;
            // Describe gives an empty string when the medal is neither of a championship nor of a
            // week and a single board is shown; the second line is then left out. With all boards
            // together, a weekly medal gets both parts, joined by a dot.
            if (Describe(medal) is { Length: > 0 } competition)
                Kit.Note(texts, text: competition, name: "Competition");
        }
    }

    /// <summary>Where the medals of all leaderboards stand together, each names its own.</summary>
    string Describe(ChampionshipMedal medal) => string.Join(" · ", from term in new[]
        {
            medal.ChampionshipType switch
            {
                LeaderboardChampionshipType.Championship => "Social/Championship",
                LeaderboardChampionshipType.Weekly => "Social/WeeklyCompetition",
                _ => null,
            },
            board == LeaderboardType.None ? TermOf(medal.LeaderboardType) : null,
        }
                                                                   where term is not null
                                                                   select Texts.Of(term));

    static void ShowMedal(SceneObject parent, ChampionshipMedal medal, float height)
    {
        Kit.Picture(parent, medal.GetSprite(), height * 0.7f, height, "Medal");
        // A medal won once has no number; one won three times gets "× 3".
        if (medal.Count > 1)
            Kit.Note(parent, text: "× " + Figures.Write(medal.Count), name: "Count").Wraps = false;
    }

    /// <summary>
    /// Whatever is not named falls to the knockout term, None included, so Explain sorts out None
    /// before it asks for the title.
    /// </summary>
    static string TermOf(LeaderboardType board) => board switch
    {
        LeaderboardType.Singleplayer => "SINGLEPLAYER",
        LeaderboardType.Quickmatch => "QUICKMATCH",
        LeaderboardType.BattleRatedMatch => "BATTLE RATED MATCH",
        _ => "ELIMINATION MATCH",
    };
}
