namespace Quarvel.Corvane.Interface;

/// <summary>The place of a player among all who play strangers this week.</summary>
public sealed class LeaderboardRankDisplay : Component
{
    readonly Label rankText;

    LeaderboardRankDisplay(Label rankText) => this.rankText = rankText;

    public static LeaderboardRankDisplay Make(SceneObject parent, string name = "Place")
    {
        var row = Kit.Row(parent, name, spacing: 6);
        row.Get<Row>()!.Align = new(0.5f);
        Kit.Sign(row, Icon.Ranking, Look.Gold, 20);
        var rankText = Kit.Figure(row);
        rankText.Wraps = false;
        return row.Add(new LeaderboardRankDisplay(rankText)).Explained("Place among this week's quick matches");
    }

    /// <summary>Below 1 he has none yet.</summary>
    public void Init(int rank) => rankText.Text = rank < 1 ? "–" : Figures.Write(rank) + ".";
}
