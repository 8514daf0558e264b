using Quarvel.Corvane.Interface;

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
        All = EnemyFleet | Results | Modes,
    }

    /// <summary>Those that he has yet to hear.</summary>
    static Hint HintsLeft { get => (Hint)PlayerPrefsWrapper.GetInt(HintsKey); set => PlayerPrefsWrapper.SetInt(HintsKey, (int)value); }

    /// <summary>Whether the menu has something to say to him: he has played, and looked at what came of it.</summary>
    public static bool IsMenuExplained => !IsTutorialRunning && (HintsLeft & (Hint.Results | Hint.Modes)) == Hint.Modes;

    public static void OnOpponentShipDestroyed() => Tell(Hint.EnemyFleet, "Here you see the remaining enemy ships");
    public static void OnGameResultsPanelShowResultsFinished() => Tell(Hint.Results, "Swipe left or right to investigate results");

    static void Tell(Hint hint, string term)
    {
        if (IsTutorialRunning || (HintsLeft & hint) == 0)
            return;
        HintsLeft &= ~hint;
        Notices.Show(Texts.Of("Windows/" + term));
    }
}
