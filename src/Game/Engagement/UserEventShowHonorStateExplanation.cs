namespace Quarvel.Corvane.UserEvents;

/// <summary>Explains once what honor is, to players who have some and are not yet judged by it.</summary>
public static class UserEventShowHonorStateExplanation
{
    const string ShownKey = "ueHonorExplanationShown";
    const int LeastGames = 15;

    public static bool Handled
    {
        get => PlayerPrefsWrapper.GetBool(ShownKey);
        private set => PlayerPrefsWrapper.SetBool(ShownKey, value);
    }

    /// <summary>Goes on at once when there is nothing to say.</summary>
    public static void HandleEvent(Action onComplete)
    {
        if (Handled || Honor.TotalGames < LeastGames || Honor.TotalGames > Honor.MaxGamesEvaluation)
        {
            onComplete();
            return;
        }
        Handled = true;
        TextWindow.ShowWindow(
            Texts.Of("Social/Honor Status"), Texts.Of("Social/desc_honorStateExplanationWindow"),
            [new TextButtonData(Texts.Of("Windows/Continue"), isClose: true)], closeCallback: onComplete)
            .LockBackground();
    }
}
