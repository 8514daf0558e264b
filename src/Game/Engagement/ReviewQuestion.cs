/*
 * Asks for a review in a window and stores the rated flag only if the review page opens, so a
 * failed opening leaves the player to be asked again.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>Asks for a review, and leads to the page where it is written.</summary>
public static class ReviewQuestion
{
    public static void CreateAndShow()
    {
        AdsManager.Instance.HideBannerIfShowing();
        TextWindow.ShowWindow(
            Texts.Of("Social/Do you like it aboard?"), Texts.Of("Social/A few words of yours bring others to the sea."),
            [new(Texts.Of("Windows/Later"), isClose: true), new(Texts.Of("Social/Rate the game"), static () =>
            {
                if (WebPage.Open(QVProjectSettings.ReviewLink))
                    NoteRated();
            })]).Over += AdsManager.Instance.ResumeBannerIfShowingBefore;
    }

    /// <summary>
    /// The feedback window calls this too once a support mail opens, which also ends the rating
    /// questions.
    /// </summary>
    public static void NoteRated()
    {
        UserFlags.HasRated = true;
        UserFlags.Save();
    }
}
