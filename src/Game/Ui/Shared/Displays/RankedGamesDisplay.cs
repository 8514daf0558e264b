/*
 * Shows one of two counters for quick matches: those of the qualification while it runs, otherwise
 * those counted this week. Init rewrites the words, the colour of the sign, the explanation and
 * the visibility together, first on creation and then whenever either count changes. The public
 * Tell gives the same words to callers that need no display.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>How many quick matches have counted this week, of all that can. A newcomer plays some for his qualification first.</summary>
public sealed class RankedGamesDisplay : Component
{
    readonly Label info;
    readonly Picture sign;

    RankedGamesDisplay(Label info, Picture sign) => (this.info, this.sign) = (info, sign);

    public static RankedGamesDisplay Make(SceneObject parent, string name = "RankedGames")
    {
        var row = Kit.Row(parent, name, spacing: 6);
        var sign = Kit.Sign(row, Icon.Ranking, Look.Gold, 20);
        var info = Kit.Note(row);
        info.Wraps = false;
        return row.Add(new RankedGamesDisplay(info, sign));
    }

    public static string Tell() => QuickMatchSettings.QualificationInProgress
        ? Tell("Qualification: {cur} of {max}", QuickMatchSettings.QualificationGamesPlayed, QuickMatchSettings.MAXQualificationQMGames)
        : Tell("Counted this week: {cur} of {max}", QuickMatchSettings.CurrentRankedQMGames, QuickMatchSettings.MAXRankedQMGames);

    protected override void Created()
    {
        // Both events are needed, because which counter is shown depends on the qualification, and
        // its end moves the display from one to the other.
        QuickMatchSettings.OnCurrentRankedGamesChanged += Init;
        QuickMatchSettings.OnCurrentQualificationGamesChanged += Init;
        Init();
    }

    protected override void Destroyed()
    {
        QuickMatchSettings.OnCurrentRankedGamesChanged -= Init;
        QuickMatchSettings.OnCurrentQualificationGamesChanged -= Init;
    }

    void Init()
    {
        var isQualifying = QuickMatchSettings.QualificationInProgress;
        // The switch is read only when Init runs, so a change of it shows with the next change of
        // a count.
        Owner.Active = !ChampionshipHelper.DisableQMRankedGames;
        sign.Tint = isQualifying ? Look.Foam : Look.Gold;
        info.Text = Tell();
        // Set anew each time, since the explanation must change along with the counter.
        this.Explained(isQualifying ? "Quick matches of your qualification" : "Quick matches that count this week");
    }

    /// <summary>
    /// More matches may have been played than count, so the figure stops at the limit: 12 played of
    /// 10 reads "10 of 10".
    /// </summary>
    static string Tell(string term, int played, int most) => Texts.Of(term, ("cur", Math.Min(played, most)), ("max", most));
}
