namespace Quarvel.Corvane.Interface;

/// <summary>The lesson for slow machines: two pages, and one is ready for the first match.</summary>
public static class TutorialOffer
{
    extension(UserEventTutorialFlow)
    {
        /// <summary>Offers it once, and answers whether that happens now.</summary>
        public static bool HandleFlow()
        {
            if (!UserEventTutorialFlow.IsShowFlow)
                return false;
            UserEventTutorialFlow.SetFlowHandled();
            TextWindow.ShowWindow(
                Texts.Of("Social/tut_hl"), Texts.Of("Social/tut_1"),
                [
                    new TextButtonData(Texts.Of("Windows/No"), isClose: true),
                    new TextButtonData(Texts.Of("Windows/Yes"), static () => ShowFleetSetupTutorialWindow(static () => ShowIngameTutorialWindow(null))),
                ]);
            return true;
        }
    }

    static void ShowFleetSetupTutorialWindow(Action? continueCallback) =>
        TutorialWindow.ShowWindow(TutorialType.FleetSetup, continued: continueCallback);
    static void ShowIngameTutorialWindow(Action? continueCallback) => TutorialWindow.ShowWindow(TutorialType.Ingame, continued: continueCallback);
}
