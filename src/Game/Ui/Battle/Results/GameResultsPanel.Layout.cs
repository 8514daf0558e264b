/*
 * Lays out the outcome with its score and experience cards, and writes the result into them. Build
 * creates the parts once with empty texts; Prepare then sets the words, empties the score lines
 * and makes the later parts transparent. Line and ShowRank supply the contents, while Reveal and
 * ShowButtons bring in what was hidden. The labels are null until Build has run, so nothing else
 * here may be called before it.
 */
namespace Quarvel.Corvane.Interface;

public sealed partial class GameResultsPanel
{
    Label headline = null!;
    Label textMode = null!;
    Label textSummary = null!;
    SceneObject scoreCard = null!;
    SceneObject lines = null!;
    SceneObject totalLine = null!;
    Label valueScore = null!;
    SceneObject experienceCard = null!;
    Label textRank = null!;
    Label textExperience = null!;
    Label textGained = null!;
    TwoStepProgressBar bar = null!;
    SceneObject buttons = null!;
    NormalButton buttonContinue = null!;
    NormalButton buttonRematch = null!;

    protected override void Build()
    {
        Kit.Backdrop(Owner);
        var body = Kit.Column(Owner, "Body", Look.Margin);
        // Centred with a fixed width, 920 or 552, and as high as the window less a margin above
        // and below.
        body.Element!.Place(new(0.5f, 0), new(0.5f, 1), new(0.5f), default, new(IsLandscape ? 920 : 552, -2 * Look.Margin));
        body.Get<Column>()!.Align = new(0.5f);
        textMode = Kit.Caption(body, text: "", align: TextAlign.Center, name: "Mode");
        headline = Kit.Display(body, text: "", name: "Outcome");
        textSummary = Kit.Text(body, text: "", align: TextAlign.Center, name: "Summary");
        // On a high screen the cards go straight into the body, one below the other. On a wide one
        // this is replaced by a box whose row sets them side by side.
        var cards = body;
        if (IsLandscape)
        {
            cards = Kit.Box(body, "Cards");
            cards.Add(new Row { Spacing = Look.Margin, Stretches = false, Align = new(0.5f, 1) });
            cards.Sized(height: 316);
        }
        scoreCard = Kit.Card(cards, name: "Score");
        scoreCard.Sized(height: 316);
        if (IsLandscape)
            scoreCard.Sized(share: 1);
        // Takes 210 of the card's 316, which leaves 106 for the total and the card's own spacing.
        lines = Kit.Column(scoreCard, "Lines", 8).Sized(height: 210);
        totalLine = Kit.Row(scoreCard, "Total");
        Kit.Headline(totalLine, "SCORE").Sized(share: 1);
        valueScore = Kit.BigFigure(totalLine, align: TextAlign.Right, name: "Value").Sized(180);
        experienceCard = Kit.Card(cards, name: "Experience");
        // With a share of 1 each, the two cards divide the width of the row equally.
        if (IsLandscape)
            experienceCard.Sized(share: 1);
        var title = Kit.Row(experienceCard, "Title");
        textRank = Kit.Subtitle(title, text: "", name: "Rank").Sized(share: 1);
        textExperience = Kit.Note(title, text: "", align: TextAlign.Right, name: "Points").Sized(190);
        bar = Kit.Bar(experienceCard);
        textGained = Kit.Note(experienceCard, text: "", name: "Gained");
        buttons = Kit.Row(body, "Buttons", Look.PrimaryHeight);
        Kit.SecondaryButton(buttons, "Windows/Show boards", OpenPanel<BoardsPanel>);
        buttonRematch = Kit.SecondaryButton(buttons, "REMATCH", OnButtonRematch);
        buttonContinue = Kit.PrimaryButton(buttons, "Windows/Continue", OnButtonContinue);
    }

    void Prepare()
    {
        var setup = GameSetup.Instance;
        textMode.Text = Texts.Of("gameType_" + setup.GameType) + " · " + LocalizeHelper.Localize(setup.Difficulty, LocalizeType.Name);
        // A loss takes its headline from the kind of defeat, so each DefeatSuffered value needs a
        // text under "Statistics/". Whatever is neither draw nor loss counts as a victory.
        headline.Text = Texts.Of(result.GameOverResult switch
        {
            GameOverResult.Draw => "result_draw",
            GameOverResult.Loss => "Statistics/" + result.ScoreResult.DefeatSuffered,
            _ => "Victory",
        });
        headline.Tint = result.GameOverResult == GameOverResult.Loss ? Look.Quiet : Look.Text;
        textSummary.Text = Texts.Of(
            result.GameOverResult == GameOverResult.Loss ? "Your fleet was sunk in {turns}" : "Enemy fleet sunk in {turns}",
            ("turns", QVHelper.GetTurnsDurationFormat(result.Turn)));
        // GetOrAdd lets Prepare run again without attaching a second group, and makes sure that
        // Reveal finds one.
        foreach (var part in Late)
            part.GetOrAdd<ElementGroup>().Opacity = 0;
        // Walks over a copy, because destroying a line can change the list of children.
        foreach (var old in lines.Children.ToArray())
            old.Destroy();
        // OnButtonContinue locks its button, so it has to be opened again for the next result.
        buttonContinue.IsInteractable = buttonRematch.IsInteractable = true;
    }

    SceneObject Line(string term, string value)
    {
        var line = Kit.Row(lines, term);
        Kit.Text(line, term).Sized(share: 1);
        Kit.Figure(line, value, TextAlign.Right, "Value").Sized(130);
        // Starts inactive, so whoever asks for a line must also activate it to make it show.
        line.Active = false;
        return line;
    }

    void ShowRank(int rank, long experience)
    {
        var settings = RuleSetSettings.Instance;
        textRank.Text = RuleSetSettings.GetLocalizedRankTitle(rank);
        // The figures say what the bar shows: the way from this rank to the next one.
        var (from, next) = (settings.GetExperiencePointsNeedForRank(rank), settings.GetExperiencePointsNeedForRank(rank + 1));
        // A negative next means there is no further rank, and the total is shown alone. Otherwise
        // both figures count from the start of this rank: with 1200 points between 1000 and 1500
        // it reads "200 / 500 XP".
        textExperience.Text = next < 0 ? QVHelper.GetScoreFormat(experience) : $"{QVHelper.GetScoreFormat(experience - from)} / {QVHelper.GetScoreFormat(next - from)} XP";
        // Always the whole gain of the match, whatever experience was passed in.
        textGained.Text = Texts.Of("+ {points} experience", ("points", result.Experience));
    }

    /// <summary>What comes in later has its place from the beginning, so that nothing jumps.</summary>
    SceneObject[] Late => [totalLine, experienceCard, buttons];

    /// <summary>
    /// Needs an ElementGroup on the part and fails without one; Prepare attaches it to the parts in
    /// Late.
    /// </summary>
    static void Reveal(SceneObject part) => part.Get<ElementGroup>()!.FadeTo(1, 0.2f);

    void ShowButtons()
    {
        Reveal(buttons);
        // A rematch is offered here only after a single player match.
        buttonRematch.Owner.Active = GameSetup.Instance.GameType == GameType.SinglePlayer;
    }
}
