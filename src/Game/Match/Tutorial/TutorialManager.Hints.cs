namespace Quarvel.Corvane;

/// <summary>What a newcomer hears after his lesson, each once and when its time has come.</summary>
public sealed partial class TutorialManager
{
    const string HintsKey = "tutorialHints";

    [Flags]
    enum Hint
    {
        EnemyFleet = 1,
        Results = 2,
        Modes = 4,
        Pages = 8,
        All = EnemyFleet | Results | Modes | Pages,
    }

    /// <summary>Those that he has yet to hear.</summary>
    static Hint HintsLeft { get => (Hint)PlayerPrefsWrapper.GetInt(HintsKey); set => PlayerPrefsWrapper.SetInt(HintsKey, (int)value); }

    /// <summary>Whether the menu has something to say to him: he has played, and looked at what came of it.</summary>
    public static bool IsMenuExplained => !IsTutorialRunning && (HintsLeft & (Hint.Results | Hint.Modes)) == Hint.Modes;

    /// <summary>What a video could add to the first results would only hide what they are about.</summary>
    public static bool IsGameResultsShowRewardedVideoButton => (HintsLeft & Hint.Results) == 0;

    /// <summary>Neither do the first results lead away to the boards.</summary>
    public static bool IsGameResultsLeaderboardButtonAllowed => IsGameResultsShowRewardedVideoButton;

    /// <summary>Raised when the player hears where the ships stand that are still afloat.</summary>
    public static event Action? EnemyFleetExplained;

    /// <summary>Raised when he hears in the menu that there are other ways to play.</summary>
    public static event Action? ModesExplained;

    public static void OnOpponentShipDestroyed()
    {
        if (Tell(Hint.EnemyFleet, "Here you see the remaining enemy ships"))
            EnemyFleetExplained?.Invoke();
    }

    /// <summary>How the pages of the results are turned, for the screen to show.</summary>
    public static string? ExplainResults() => Take(Hint.Results) ? Texts.Of("Windows/Swipe left or right to investigate results") : null;

    /// <summary>He has turned back to what he found, and hears what else there is.</summary>
    public static void OnGameResultsFindsSeenAgain() => Tell(Hint.Pages, "results pages overview");

    static bool Tell(Hint hint, string term)
    {
        if (!Take(hint))
            return false;
        Notices.Show(Texts.Of("Windows/" + term), isOfScene: true);
        return true;
    }

    static bool Take(Hint hint)
    {
        if (IsTutorialRunning || (HintsLeft & hint) == 0)
            return false;
        HintsLeft &= ~hint;
        return true;
    }
}
