using System.Globalization;
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>How the match went: outcome, score line by line, experience, and the ways on.</summary>
public sealed partial class GameResultsPanel : Panel
{
    const float StepDurationPage1 = 0.5f;
    const float FastModeDurationMultiplier = 0.25f;
    FinalResultData result = null!;

    /// <summary>Whether the player comes back to results that he has seen.</summary>
    bool isPresented;

    public override void PopIn(Action? callback = null)
    {
        isPresented = ReferenceEquals(result, GameSetup.Instance.ResultData);
        result = GameSetup.Instance.ResultData!;
        if (!isPresented)
            Prepare();
        base.PopIn(callback);
    }

    protected override void OnPopInCompleted()
    {
        if (isPresented)
            return;
        SoundManager.PlayEndScreenMusic();
        Run(PresentResultsPage1(StepDurationPage1 * (Options.GameOptions.EnableFastResultsScreen ? FastModeDurationMultiplier : 1)));
    }

    protected override void OnPlayAudioPopIn() => SoundManager.PlayGameOverResultsPanelTransitionIn();
    protected override void OnPlayAudioPopOut() => SoundManager.PlayGameOverResultsPanelTransitionOut();

    IEnumerator<Wait> PresentResultsPage1(float stepDuration)
    {
        headline.Owner.PunchScale(new Vector3(0.1f), stepDuration * 0.75f, 4, 0.5f);
        PlayOutcome();
        yield return Wait.Seconds(stepDuration);
        foreach (var line in MakeScoreLines())
        {
            line.Active = true;
            yield return Wait.Seconds(stepDuration * 0.25f);
        }
        Reveal(totalLine);
        Kit.CountTo(valueScore, 0, result.Score, CountUp(stepDuration));
        yield return Wait.Seconds(stepDuration * 1.5f);
        Reveal(experienceCard);
        foreach (var wait in PresentExperience(stepDuration))
            yield return wait;
        ShowButtons();
    }

    IEnumerable<Wait> PresentExperience(float stepDuration)
    {
        var settings = RuleSetSettings.Instance;
        var final = Profile.Instance.ExperiencePoints;
        var start = final - result.Experience;
        var (startRank, endRank) = (settings.GetRankForExperience(start), settings.GetRankForExperience(final));
        var from = settings.GetFillValueForExperience(start);
        ShowRank(startRank, start);
        bar.SetBars(from, from);
        var countUp = CountUp(stepDuration);
        bar.DoAnimateBottomFill(from, startRank == endRank ? settings.GetFillValueForExperience(final) : 1, countUp);
        Tween.Whole(this, start, final, countUp, points => ShowRank(startRank, points));
        yield return Wait.Seconds(stepDuration + 0.1f);
        if (endRank <= startRank)
            yield break;
        bar.SetBars(0, settings.GetFillValueForExperience(final));
        ShowRank(endRank, final);
        PromotionWindow.ShowWindow(endRank);
        yield return Wait.Seconds(stepDuration * 0.5f);
    }

    /// <summary>Figures count as long as their sound lasts; whoever is in a hurry sees them at his own pace.</summary>
    static float CountUp(float stepDuration) => Options.GameOptions.EnableFastResultsScreen ? stepDuration : SoundManager.PlayCounterVariationAlpha();

    void PlayOutcome()
    {
        if (result.GameOverResult == GameOverResult.Loss)
        {
            SoundManager.PlayLostJingle();
            SoundManager.PlayVoiceOverBattleLost();
        }
        else
        {
            SoundManager.PlayWonJingle();
            SoundManager.PlayVoiceOverBattleWon();
        }
    }

    /// <summary>Only what made a difference has a line.</summary>
    IEnumerable<SceneObject> MakeScoreLines()
    {
        var score = result.ScoreResult;
        yield return Line("Hits", Plus(score.Hits * score.ScorePerHit));
        yield return Line(score.ScoreTurns > 0 ? "Speed" : "Turns", score.ScoreTurns > 0 ? Plus(score.ScoreTurns) : Number(score.Turn));
        if (GameSetup.Instance.GameType == GameType.SinglePlayer)
            yield return Line("Difficulty", Times(score.ModifierDifficulty));
        if (GameSetup.Instance.RuleSetExtensionKeepDistance)
            yield return Line("Keep distance", Times(score.ModifierKeepDistance));
        if (result.GameOverResult == GameOverResult.Draw)
            yield return Line("Draw", Times(score.ModifierDrawResult));
        else if (result.GameOverResult == GameOverResult.Loss)
            yield return Line("Statistics/" + score.DefeatSuffered, "− " + QVHelper.GetPercentFormat(Math.Abs(score.PercentMalusDefeat), "N0"));

        static string Number(int value) => value.ToString("N0", CultureInfo.CurrentCulture);
        static string Plus(int value) => "+ " + Number(value);
        static string Times(float factor) => "× " + factor.ToString("0.##", CultureInfo.CurrentCulture);
    }

    void OnButtonContinue()
    {
        buttonContinue.IsInteractable = false;
        SoundManager.PlayMainButtonClick();
        GameStateManager.Instance.OnGameOverContinue();
    }

    /// <summary>The same match again, with another fleet if the player likes.</summary>
    void OnButtonRematch()
    {
        buttonRematch.IsInteractable = false;
        SoundManager.PlayMainButtonClick();
        MatchInterface.Current.ShowFaceplate(true);
        var setup = GameSetup.Instance;
        FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.SinglePlayer;
        (setup.Snapshot, setup.Replay, setup.ResultData, setup.IsRematch) = (null, null, null, true);
        (setup.Player1Data, setup.Player2Data) = (Profile.GetPlayerData(setup.FleetSetupType), null);
        Player.KillAll();
        setup.StartGame();
    }
}
