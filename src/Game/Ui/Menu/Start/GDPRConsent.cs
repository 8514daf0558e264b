namespace Quarvel.Corvane.Interface;

/// <summary>Asks whether advertisements may learn about the player. It covers the whole screen until he has answered.</summary>
public sealed class GDPRConsent : Component
{
    static GDPRConsent? instance;
    Action<bool>? callbackOnClose;

    /// <summary>The question, made when it is first needed; none between two scenes.</summary>
    public static GDPRConsent? Instance => instance.Alive() ?? Make(BootInterfaceManager.Instance) ?? Make(StartInterfaceManager.Instance);

    public void Show(Action<bool>? onClose = null)
    {
        callbackOnClose = onClose;
        Owner.Active = true;
    }

    protected override void Created()
    {
        instance = this;
        Kit.Backdrop(Owner);
        var card = Kit.Card(Owner, width: 520, name: "Question");
        card.Get<Column>()!.Spacing = Look.Margin;
        Kit.Headline(card, "Settings/May advertisements know you?", align: TextAlign.Center);
        Kit.Text(card, "Settings/What advertisements learn", align: TextAlign.Center);
        Kit.SecondaryButton(card, "Settings/What we know of you", PrivacyPolicyHelper.OpenPrivacyPolicy).Owner.Active = PrivacyPolicyHelper.IsOffered;
        var answers = Kit.Row(card, "Answers");
        Kit.SecondaryButton(answers, "Windows/No", OnButtonDecline);
        Kit.SecondaryButton(answers, "Windows/Yes", OnButtonAccept);
        Owner.Active = false;
    }

    protected override void Destroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    static GDPRConsent? Make(InterfaceManager? screen) =>
        screen.Alive() is { } shown ? Kit.Box(shown.Owner, "Consent").Add(new GDPRConsent()) : null;

    void OnButtonAccept()
    {
        UserEventGDPRCompliance.OnAcceptConsent();
        Close(accepted: true);
    }

    void OnButtonDecline()
    {
        UserEventGDPRCompliance.OnDeclineConsent();
        Close(accepted: false);
    }

    void Close(bool accepted)
    {
        Owner.Active = false;
        callbackOnClose?.Invoke(accepted);
        Owner.Destroy();
    }
}
