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
        Texts.Of("subject_bringYourFriends"),
        $"{Texts.Of("body_bringYourFriends")}\nhttps://brinewake.example/invitation?referrer=89db8a15-a19e-43f6-9212-0b557c2d5d43&source=friends_list",
        "plate.png", static _ => { });

    public void AddressPrompt() => RegistrationInterstitial.ShowWindow();
    public void Review() => ReviewQuestion.CreateAndShow();
    public void Feedback() => UserEventRatingFlow.ShowFeedbackWindow();
}
