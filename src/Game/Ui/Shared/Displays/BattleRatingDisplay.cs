/*
 * Builds a row with a rating figure and a plate tinted in the colour of the league, both filled by
 * SetRating. Make creates the row and attaches the component, which follows the own rating through
 * ShowOwn until Init hands it a rating from outside. The last rating is remembered, so that the
 * bubble can look up its league when it opens.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>
/// The rating of a player in rated matches, and the league to which it belongs, in its colour. Without another's it shows the own one and
/// follows it.
/// </summary>
public sealed class BattleRatingDisplay : Component
{
    readonly Label info;
    readonly Label? title;
    readonly Picture imageBackgroundTitle;
    bool isManualOverride;
    int shown;

    BattleRatingDisplay(SceneObject row, BattleRatingSize size)
    {
        if (size == BattleRatingSize.Line)
            Kit.Sign(row, Icon.Target, Look.Foam, 20);
        if (size != BattleRatingSize.Plate)
            info = size == BattleRatingSize.Large ? Kit.BigFigure(row, name: "Rating") : Kit.Figure(row, name: "Rating");
        var league = Kit.Row(row, "League");
        league.Get<Row>()!.Padding = new(8, 1, 8, 1);
        imageBackgroundTitle = league.Add(new Picture());
        title = size == BattleRatingSize.Large ? Kit.Subtitle(league, text: "", name: "Title") : Kit.Note(league, text: "", name: "Title");
        (title.Tint, title.Wraps, title.Overflow) = (Look.Text, false, TextOverflow.Shrink);
        // A plate has got no figure of its own, so the label on the league's colour becomes the
        // figure and no title is left. SetRating then skips the league's name, which only the
        // bubble tells.
        if (info is null)
            (info, title) = (title, null);
        info.Wraps = false;
        if (size == BattleRatingSize.Large)
            info.Style = Look.BigFigure with { Size = 84 };
    }

    public static BattleRatingDisplay Make(SceneObject parent, BattleRatingSize size = BattleRatingSize.Line, string name = "BattleRating")
    {
        var row = Kit.Row(parent, name, spacing: size == BattleRatingSize.Large ? Look.Margin : 8);
        var display = new BattleRatingDisplay(row, size);
        return row.Add(display).Explained(display.Explain);
    }

    /// <summary>Shows another player from now on.</summary>
    public void Init(int rating)
    {
        // Nothing sets this back: after one call, changes of the own rating no longer reach the
        // display.
        isManualOverride = true;
        SetRating(rating);
    }

    protected override void Created() => Follow(BattleRatingMatchSettings.Rating, ShowOwn);

    void ShowOwn(int rating)
    {
        if (!isManualOverride)
            SetRating(rating);
    }

    void SetRating(int rating)
    {
        shown = rating;
        // Below 1 a dash stands for the figure, but the league is still looked up, so the plate is
        // tinted in that case too.
        info.Text = rating < 1 ? "–" : Figures.Write(rating);
        var league = FindLeague(rating);
        imageBackgroundTitle.Tint = league.BackgroundColor;
        title?.Text = league.GetTitle();
    }

    void Explain(SceneObject bubble)
    {
        Kit.Note(bubble, "Battle Rating");
        Kit.Subtitle(bubble, text: FindLeague(shown).GetTitle(), name: "Title");
    }

    /// <summary>
    /// The season is asked at each call, so the same rating may belong to another league once a
    /// season has begun or ended.
    /// </summary>
    static BattleRatedGameRankData FindLeague(int rating) =>
        LeaderboardSettings.GetBattleRatingData(rating, Leaderboard.IsBattleRatedMatchSeasonActive);
}
