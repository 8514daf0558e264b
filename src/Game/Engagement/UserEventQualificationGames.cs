namespace Quarvel.Corvane.UserEvents;

/// <summary>Tells once, before the player's first quick match, that some of them only find out how strong he is; and once that they have.</summary>
public static class UserEventQualificationGames
{
    const string IntroductionKey = "ue_qualification_introduction_shown";
    const string DoneKey = "ue_qualification_done_shown";

    /// <summary>Goes on at once when there is nothing to say.</summary>
    public static void HandleEventShowIntroductionWindow(Action onComplete)
    {
        if (QuickMatchSettings.QualificationInProgress && IsNew(IntroductionKey))
            TextWindow.ShowWindow(
                Texts.Of("Windows/hl_qualification_1"), Texts.Of("Windows/desc_qualification_1", ("count", QuickMatchSettings.MAXQualificationQMGames)),
                [new TextButtonData(Texts.Of("Windows/Continue"), isClose: true)], closeCallback: onComplete);
        else
            onComplete();
    }

    public static void HandleEventShowQualificationDoneWindow()
    {
        if (IsNew(DoneKey))
            TextWindow.ShowWindow(Texts.Of("Windows/hl_qualification_2"), Texts.Of("Windows/desc_qualification_2"));
    }

    static bool IsNew(string key)
    {
        if (PlayerPrefsWrapper.GetBool(key))
            return false;
        PlayerPrefsWrapper.SetBool(key, true);
        return true;
    }
}
