namespace Quarvel.Corvane.Interface;

/// <summary>
/// Tells a player without an address what one is good for, one reason after the other, and leads to the form. Nothing in the game calls it;
/// <see cref="AccountsPage"/> does this.
/// </summary>
public sealed class RegistrationInterstitial : Window<RegistrationInterstitial>
{
    const float FadeSeconds = 0.5f;
    const float ReadSeconds = 4;
    const float PauseSeconds = 0.75f;
    static readonly string[] reasons =
        ["Windows/Your ships come along to every computer.", "Windows/A new computer? Nothing is lost.", "Windows/Your name stays yours."];

    Label textReason = null!;
    Routine? telling;

    public static void ShowWindow()
    {
        Tracker.Instance.OnRegistrationInterstitialShow();
        Open();
    }

    protected override void Fill() { }

    protected override void OnPopInCompleted()
    {
        telling?.Stop();
        telling = Run(Tell());
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Headline(body, "Windows/Register with e-mail", align: TextAlign.Center);
        textReason = Kit.Subtitle(body, text: " ", align: TextAlign.Center, name: "Reason");
        textReason.Owner.Add(new ElementGroup());
        Kit.PrimaryButton(body, "Windows/Register", OnButtonEmailRegistration, name: "Email");
        BuildButtons(body, count: 0);
        CloseButton!.SetTitle(Texts.Of("Windows/Later"));
    }

    void OnButtonEmailRegistration()
    {
        SetCloseCallback(static () => EmailAccount.Register(
            static () => Tracker.Instance.OnRegistrationInterstitialRegistered("Email"), nameof(RegistrationInterstitial)));
        OnButtonClose();
    }

    IEnumerator<Wait> Tell()
    {
        var group = textReason.Owner.Get<ElementGroup>()!;
        for (var next = 0; ; next = (next + 1) % reasons.Length)
        {
            textReason.Text = Texts.Of(reasons[next]);
            group.Opacity = 0;
            group.FadeTo(1, FadeSeconds);
            yield return Wait.Seconds(FadeSeconds + ReadSeconds);
            group.FadeTo(0, FadeSeconds);
            yield return Wait.Seconds(FadeSeconds + PauseSeconds);
        }
    }
}
