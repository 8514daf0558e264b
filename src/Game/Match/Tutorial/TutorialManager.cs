namespace Quarvel.Corvane;

/// <summary>
/// Leads a newcomer through the beginning of his first match: it asks for one thing after another, and allows nothing else. Where the
/// program has none, and while it does not run, everything is allowed.
/// </summary>
public sealed partial class TutorialManager : Singleton<TutorialManager>
{
    const string StageKey = "storedTutorialStage";
    TutorialStage stage;
    bool isRunning;

    /// <summary>Whether the player is to be asked at the next start.</summary>
    bool isArmed;
    bool isDeclined;
    TutorialStep? step;
    Tile? validTile;
    BattleUnit? validUnit;

    /// <summary>Raised when there is another step to show, or none any more.</summary>
    public static event Action? StepChanged;

    /// <summary>What the player is asked to do; none while he watches.</summary>
    public static TutorialStep? Step => Existing?.step;

    public static bool IsTutorialRunning => Existing is { isRunning: true };

    /// <summary>The player has said no since the menu was last reached.</summary>
    public static bool ManualSkipped => Existing is { isDeclined: true };

    public static bool IsGridTileValid(Tile tile) => Existing?.validTile is not { } only || ReferenceEquals(tile, only);
    public static bool IsUnitValidForInteraction(BattleUnit unit) => Existing?.validUnit.Alive() is not { } only || ReferenceEquals(unit, only);
    public static bool IsExitGameAllowed => RemoteConfigManager.TutorialIsSkippable || !IsTutorialRunning;
    public static bool IsShowAds => !IsTutorialRunning || Instance.IsMatchOver;
    public static bool IsGameResultsPageChangingAllowed => !IsTutorialRunning;

    /// <summary>Lets the next start ask the player, whatever he has answered before.</summary>
    public static void ArmTutorial()
    {
        if (Existing is { isRunning: false } lesson)
            (lesson.isArmed, lesson.stage) = (true, TutorialStage.WelcomeScreen);
    }

    /// <summary>The server knows this player as a new one. Whoever has begun without it was asked then.</summary>
    public static void OnNewUser()
    {
        if (!UserFlags.HasSeenTutorial)
            ArmTutorial();
    }

    /// <summary>A match that was left in its middle begins anew, so only its beginning and its end are ever stored.</summary>
    public static void SaveCurrentStage()
    {
        if (Existing is not { } lesson)
            return;
        if (lesson.stage is not (TutorialStage.None or TutorialStage.TutorialFinished))
            PlayerPrefsWrapper.SetInt(StageKey, (int)lesson.stage);
        else if (PlayerPrefsWrapper.HasKey(StageKey))
            PlayerPrefsWrapper.DeleteKey(StageKey);
        else
            return;
        PlayerPrefsWrapper.Save();
    }

    protected override void Awakened()
    {
        InitManager();
        BattleUnit.OnUnitDropped += OnUnitDropped;
        BattleUnit.OnUnitRotated += OnUnitRotated;
        BattleUnit.OnUnitFinishedPlacing += OnUnitPlaced;
        GameSetup.Starting += OnOtherMatchStarting;
    }

    protected override void Destroyed()
    {
        BattleUnit.OnUnitDropped -= OnUnitDropped;
        BattleUnit.OnUnitRotated -= OnUnitRotated;
        BattleUnit.OnUnitFinishedPlacing -= OnUnitPlaced;
        GameSetup.Starting -= OnOtherMatchStarting;
    }

    bool IsMatchOver => stage >= TutorialStage.WaitForFinishGame;

    /// <summary>Goes on from what is stored. A stage in the middle of a match leads nowhere: that match is gone.</summary>
    void InitManager()
    {
        Forget();
        stage = (TutorialStage)PlayerPrefsWrapper.GetInt(StageKey);
        isArmed = stage == TutorialStage.WelcomeScreen;
        isRunning = IsMatchOver && stage != TutorialStage.TutorialFinished;
        if (!isArmed && !isRunning)
            End(TutorialStage.None);
    }

    void End(TutorialStage end)
    {
        Forget();
        (stage, isArmed, isRunning) = (end, false, false);
        SaveCurrentStage();
    }

    /// <summary>Nothing is asked for, and everything allowed.</summary>
    void Forget()
    {
        (validTile, validUnit) = (null, null);
        Show(null);
    }

    void Show(TutorialStep? next)
    {
        step = next;
        StepChanged?.Invoke();
    }
}
