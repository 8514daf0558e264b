namespace Quarvel.Corvane.Interface;

/// <summary>How a player has fared in tournaments of one kind, of four or of eight.</summary>
public sealed class EliminationMatchStatisticsEntry : Component
{
    /// <summary>The player's choice outlives the row, which is made anew when it comes into view.</summary>
    static int selectedPlayers = 4;
    readonly EliminationMatchCategory category;
    readonly NormalToggleButton button4Player;
    readonly NormalToggleButton button8Player;
    readonly Label valueMatchesPlayed;
    readonly Label? valueMatchesHosted;
    readonly Label valueMatchesWon;
    Statistics statistics = new();

    EliminationMatchStatisticsEntry(SceneObject row, EliminationMatchCategory category)
    {
        this.category = category;
        row.Add(new Column { Spacing = 0 });
        Kit.Caption(row, category == EliminationMatchCategory.Public ? "Tournaments/Public tournaments" : "Tournaments/Private tournaments");
        var tabs = Kit.Row(row, "Sizes", spacing: 0);
        button4Player = Tab(4);
        button8Player = Tab(8);
        valueMatchesPlayed = Line("Played");
        // What is open to all has no host.
        valueMatchesHosted = category == EliminationMatchCategory.Public ? null : Line("Hosted");
        valueMatchesWon = Line("Won");

        NormalToggleButton Tab(int players)
        {
            var tab = Kit.Tab(tabs, "Tournaments/{count} captains", () => Select(players), $"{players}");
            foreach (var title in tab.Owner.GetAllInTree<Label>(includeInactive: true))
                title.Text = Texts.Of("Tournaments/{count} captains", ("count", players));
            return tab;
        }

        Label Line(string name) => StatisticsListController.BuildLine(
            Kit.Box(row, name, height: StatisticsListController.LineHeight), Texts.Of("Tournaments/" + name), "");
    }

    public static float HeightOf(EliminationMatchCategory category) =>
        Look.TouchHeight + 34 + ((category == EliminationMatchCategory.Public ? 2 : 3) * StatisticsListController.LineHeight);

    public static EliminationMatchStatisticsEntry Make(SceneObject row, EliminationMatchCategory category) =>
        row.Add(new EliminationMatchStatisticsEntry(row, category));

    public void Init(Statistics shown)
    {
        statistics = shown;
        (button4Player.IsOn, button8Player.IsOn) = (selectedPlayers == 4, selectedPlayers == 8);
        var group = category == EliminationMatchCategory.Public ? shown.PublicEliminationMatches : shown.PlayWithFriendsEliminationMatches;
        var counts = selectedPlayers == 4 ? group.FourPlayerEliminationMatch : group.EightPlayerEliminationMatch;
        valueMatchesPlayed.Text = Figures.Write(counts.MatchesPlayed);
        valueMatchesHosted?.Text = Figures.Write(counts.MatchesHosted);
        valueMatchesWon.Text = Figures.Write(counts.MatchesWon);
    }

    void Select(int players)
    {
        selectedPlayers = players;
        Init(statistics);
    }
}
