namespace Quarvel.Corvane.Interface;

/// <summary>
/// Says for whom the player waits, with something worth knowing meanwhile, and lets him leave. In a running match it is only a line, which
/// leaves the boards free.
/// </summary>
public sealed class WaitingPanel(Action leave) : Component
{
    SceneObject card = null!;
    SceneObject strip = null!;
    Label textDescription = null!;
    Label textStrip = null!;
    Label textHint = null!;
    CountdownTimer countdownTimer = null!;
    ChatButton buttonChat = null!;
    (int Seconds, Action Completed)? countdown;

    public void SetDescription(string description) => textDescription.Text = textStrip.Text = description;

    internal void PutStrip(Area place) => strip.Element!.PutInto(place);

    /// <summary>Limits the next wait, and only that one.</summary>
    public void SetCountdown(int seconds, Action completed) => countdown = (seconds, completed);

    /// <summary>Whether it takes the place of the words about the turn.</summary>
    public bool IsLine => Owner.Active && strip.Active;

    public void Show(bool show)
    {
        if (!show || countdown is null)
            countdownTimer.StopCountdownTimer();
        if (show)
            Begin();
        (strip.Active, card.Active) = (GameStateManager.IsRunningGame, !GameStateManager.IsRunningGame);
        countdown = null;
        Owner.Active = show;
    }

    protected override void Created()
    {
        strip = Kit.Row(Owner, "Line");
        strip.Get<Row>()!.Align = new(0.5f);
        Kit.Spinner(strip, 30).Sized(38);
        textStrip = Kit.Subtitle(strip, text: "", name: "Description");
        (textStrip.Wraps, textStrip.Overflow) = (false, TextOverflow.Shrink);
        card = Kit.Card(Owner, name: "Wait");
        card.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(440, 200));
        var signs = Kit.Row(card, "Signs", 40);
        Kit.Spinner(signs, 36).Sized(44);
        textDescription = Kit.Subtitle(signs, text: "", name: "Description");
        textHint = Kit.Note(card, text: "", name: "Hint");
        var clock = Kit.Figure(card, align: TextAlign.Center, name: "Clock");
        countdownTimer = Owner.Add(new CountdownTimer { Visuals = clock.Owner, TextCountdown = clock });
        var ways = Kit.Row(card, "Ways", Look.ButtonHeight);
        Kit.SecondaryButton(ways, "EXIT", leave);
        buttonChat = ChatButton.Make(ways);
        Owner.Active = false;
    }

    void Begin()
    {
        buttonChat.Owner.Active = ChatView.IsOffered;
        textHint.Text = Hints.GetRandomHelp(GameSetup.IsAvailable ? GameSetup.Instance.RuleType : RuleType.None);
        if (countdown is var (seconds, completed))
            countdownTimer.SetCountdown(seconds, completed);
    }
}
