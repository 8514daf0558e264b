using Quarvel.Corvane.Interface;

namespace Quarvel.Corvane.UserEvents;

/// <summary>Tells once that the player's quick matches count for the week from now on.</summary>
// Waits for online matches, before the first of which the qualification is explained.
public static class UserEventQualificationGames
{
    const string DoneKey = "ue_qualification_done_shown";

    public static void HandleEventShowQualificationDoneWindow()
    {
        if (PlayerPrefsWrapper.GetBool(DoneKey))
            return;
        PlayerPrefsWrapper.SetBool(DoneKey, true);
        TextWindow.ShowWindow(Texts.Of("Windows/hl_qualification_2"), Texts.Of("Windows/desc_qualification_2"));
    }
}
