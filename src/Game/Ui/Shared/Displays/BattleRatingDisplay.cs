namespace Quarvel.Corvane.Interface;

/// <summary>The rating of a player in rated matches. Without another's it shows the own one and follows it.</summary>
// Waits for leaderboards: the title of the rating, and its colour.
public sealed class BattleRatingDisplay : Component
{
    readonly Label info;
    bool isManualOverride;

    BattleRatingDisplay(Label info) => this.info = info;

    public static BattleRatingDisplay Make(SceneObject parent, string name = "Rating")
    {
        var row = Kit.Row(parent, name, spacing: 6);
        Kit.Sign(row, Icon.Target, Look.Foam, 20);
        var info = Kit.Figure(row);
        info.Wraps = false;
        return row.Add(new BattleRatingDisplay(info)).Explained("Battle Rating");
    }

    /// <summary>Shows another player from now on.</summary>
    public void Init(int rating)
    {
        isManualOverride = true;
        SetRating(rating);
    }

    protected override void Enabled()
    {
        BattleRatingMatchSettings.OnBattleRatingChanged += ShowOwn;
        ShowOwn();
    }

    protected override void Disabled() => BattleRatingMatchSettings.OnBattleRatingChanged -= ShowOwn;

    void ShowOwn()
    {
        if (!isManualOverride)
            SetRating(BattleRatingMatchSettings.BattleRating);
    }

    void SetRating(int rating) => info.Text = rating < 1 ? "–" : Figures.Write(rating);
}
