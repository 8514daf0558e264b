namespace Quarvel.Corvane.Interface;

/// <summary>Asks the player to bring in a friend, on his way into the menu. The way out opens after some seconds.</summary>
public sealed class ShareInterstitial : Window<ShareInterstitial, ShareInterstitial.Visit>
{
    const int DelayButton = 5;
    const float PlateScale = 1.5f;
    NormalButton buttonClose = null!;
    PlayerPlate plate = null!;
    Routine? countDown;

    /// <summary>False where nothing can be sent.</summary>
    public static bool ShowWindow(string trackingName)
    {
        if (!Invitation.IsPossible)
            return false;
        Tracker.Instance.OnShareInterstitialShow(trackingName);
        Open(new Visit(trackingName)).LockBackground();
        return true;
    }

    /// <summary>Neither a click nor a key closes it before.</summary>
    public override void OnButtonClose()
    {
        if (buttonClose.IsInteractable)
            base.OnButtonClose();
    }

    protected override void Fill(Visit request)
    {
        plate.Init(Profile.GetPlayerData(forceTotalWinAndLosses: true), GameType.None);
        buttonClose.IsInteractable = false;
    }

    protected override void OnPopInCompleted()
    {
        countDown?.Stop();
        countDown = Run(CountDown());
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Headline(body, "Windows/Who dares to sail against you?", align: TextAlign.Center);
        plate = PlayerPlate.Make(body, scale: PlateScale);
        plate.Owner.Sized(height: PlayerPlate.Height * PlateScale);
        Kit.Text(body, "Windows/Invite a friend. The link makes you two friends in the game, and your plate travels with it.", align: TextAlign.Center);
        Kit.PrimaryButton(body, "Windows/Invite a friend", OnButtonShare, name: "Share");
        BuildButtons(body, count: 0);
        buttonClose = CloseButton!;
    }

    /// <summary>The way out stays shut from here on: the sheet takes this window's place.</summary>
    void OnButtonShare()
    {
        var location = Asked.TrackingName;
        var invitation = new Invitation(
            "interstitial", Texts.Of("Windows/shareSubject"), Texts.Of("Windows/shareBody"), "share_interstitial_plate.png", IsPatient: true);
        if (!invitation.Send(() => Tracker.Instance.OnShareInterstitialShared(location)))
            return;
        countDown?.Stop();
        Tracker.Instance.OnShareInterstitialClicked(location);
        CloseWindow();
    }

    IEnumerator<Wait> CountDown()
    {
        for (var left = DelayButton; left > 0; left--)
        {
            buttonClose.SetTitle($"{Texts.Of("Windows/Later")} ({QVHelper.GetScoreFormat(left)})");
            yield return Wait.Seconds(1);
        }
        buttonClose.SetTitle(Texts.Of("Windows/Later"));
        buttonClose.IsInteractable = true;
    }

    public sealed record Visit(string TrackingName);
}
