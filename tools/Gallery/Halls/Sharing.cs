namespace Brinewake.Gallery.Halls;

/// <summary>What the player sends to others, and what he is asked between two matches.</summary>
public sealed class Sharing : EmptyHall
{
    public void SharePrompt()
    {
        Invitations.Sheet = PlayerPlateWindow.Sheet;
        Constants.BaseURL = "https://brinewake.example/invitation";
        ShareInterstitial.ShowWindow("Gallery");
    }

    public void ShareSheet() => PlayerPlateWindow.Sheet.Share(
        Texts.Of("Windows/shareSubject"), $"{Texts.Of("Windows/shareBody")}\nhttps://brinewake.example/invitation?referrer=7KQXM3WDT9HB&source=interstitial",
        "plate.png", static _ => { });

    public void AddressPrompt() => RegistrationInterstitial.ShowWindow();
    public void Review() => ReviewQuestion.CreateAndShow();
    public void Feedback() => UserEventRatingFlow.ShowFeedbackWindow();
}
