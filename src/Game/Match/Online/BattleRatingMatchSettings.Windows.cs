namespace Quarvel.Corvane;

public static partial class BattleRatingMatchSettings
{
    const string VerdictKey = "ratedVerdict";
    static int? loweredRating;
    static bool isSeasonNew;

    /// <summary>Set when the player has left his last match, which counts as lost.</summary>
    public static bool ShowSanctionedWindowAtOpponentsPresentationPanel { get; set; }

    /// <summary>Takes what a login or a finished match tells. It is shown when the player has time to read.</summary>
    public static void OnProcessBackendResponse(Record told)
    {
        told.Read("BATTLERATING_DOWNRANKED", static rating => loweredRating = QVHelper.SafeIntCast(rating));
        isSeasonNew |= told.ContainsKey("BATTLERATING_RESET_SEASON");
        told.Read(
            Forms.KeyOf(nameof(MatchAnswer.Recounted)),
            static result => NoteVerdict(FinalResultData.ReadFactor(QVHelper.SafeDoubleCast(result))));
    }

    /// <summary>What a match counts as of which the player has read another end.</summary>
    public static void NoteVerdict(GameOverResult judged) => PlayerPrefsWrapper.SetInt(VerdictKey, (int)judged);

    /// <summary>For the next account, whom it does not concern.</summary>
    public static void ForgetNotices() => (loweredRating, isSeasonNew, ShowSanctionedWindowAtOpponentsPresentationPanel) = (null, false, false);

    public static void ForgetVerdict()
    {
        if (PlayerPrefsWrapper.HasKey(VerdictKey))
            PlayerPrefsWrapper.DeleteKey(VerdictKey);
    }

    public static void HandleShowVerdictWindow()
    {
        if (!PlayerPrefsWrapper.HasKey(VerdictKey))
            return;
        var outcome = UnseenEnd.Say((GameOverResult)PlayerPrefsWrapper.GetInt(VerdictKey));
        TextWindow.ShowWindow(
            Texts.Of("BATTLE RATED MATCH"), Texts.Of("Windows/desc_judgedRatedMatch", ("outcome", outcome), ("battleRating", BattleRating)),
            closeCallback: ForgetVerdict);
    }

    public static void HandleShowBattleRatingDownRankedWindow()
    {
        if (loweredRating is not { } rating)
            return;
        loweredRating = null;
        TextWindow.ShowWindow(Texts.Of("Battle Rating"), Texts.Of("Windows/desc_downrated_battlerating", ("rating", Marked(rating))));
    }

    public static void HandleShowBattleRatingResetForSeasonBeginWindow()
    {
        if (!isSeasonNew)
            return;
        isSeasonNew = false;
        TextWindow.ShowWindow(Texts.Of("Battle Rating"), Texts.Of("Windows/desc_reset_battlerating"));
    }

    /// <summary>The server has found out while the next match begins. Its opponents may have been presented before.</summary>
    public static void TakeSanction()
    {
        ShowSanctionedWindowAtOpponentsPresentationPanel = true;
        if (DeviceMatch.Current is { TakesMail: true })
            OnShowSanctionedWindow();
    }

    public static void OnShowSanctionedWindow()
    {
        if (!ShowSanctionedWindowAtOpponentsPresentationPanel)
            return;
        ShowSanctionedWindowAtOpponentsPresentationPanel = false;
        TextWindow.ShowWindow(
            Texts.Of("BATTLE RATED MATCH"), Texts.Of("Windows/desc_abortedBattleRatedMatch", ("battleRating", BattleRating)),
            priority: WindowPriority.Alert);
    }

    /// <summary>The way out of a running match.</summary>
    public static void OnHandleAbortWindowInGameInterfaceSceneManager()
    {
        if (GameStateManager.Instance.GameStateMachine is { OpponentSurrendered: true })
            ShowRetreatFromGameWindow();
        else
            ShowSurrenderGameWindow();
    }

    public static void ShowSurrenderGameWindow() =>
        MatchExit.Ask("Windows/Surrender", "Windows/desc_surrenderBattleRatedMatch", "Windows/Surrender");

    public static void ShowRetreatFromGameWindow() =>
        MatchExit.Ask("Windows/retreat from game", "Windows/desc_abortedBattleRatedMatchWhileOpponentSurrendered", "Windows/retreat");

    /// <summary>The match is lost, whether the server has heard of it or hears later.</summary>
    public static void OnGameSurrendered(Action onComplete) => MatchExit.Surrender(onComplete);

    static RichText Marked(int rating) => new(ColorPalette.SecondColorTagged(UnitRecord.Text(rating)));
}
