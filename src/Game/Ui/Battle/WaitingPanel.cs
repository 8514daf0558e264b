namespace Quarvel.Corvane.Interface;

/// <summary>Says for whom the player waits, with something worth knowing meanwhile, and lets him leave.</summary>
public sealed class WaitingPanel(Action leave) : Component
{
    Label textDescription = null!;
    Label textHint = null!;
    CountdownTimer countdownTimer = null!;
    (int Seconds, Action Completed)? countdown;

    public void SetDescription(string description) => textDescription.Text = description;

    /// <summary>Limits the next wait, and only that one.</summary>
    public void SetCountdown(int seconds, Action completed) => countdown = (seconds, completed);

    public void Show(bool show)
    {
        if (!show || countdown is null)
            countdownTimer.StopCountdownTimer();
        if (show)
            Begin();
        countdown = null;
        Owner.Active = show;
    }

    protected override void Created()
    {
        var card = Kit.Card(Owner, name: "Wait");
        card.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(440, 200));
        var signs = Kit.Row(card, "Signs", 40);
        Kit.Spinner(signs, 36).Sized(44);
        textDescription = Kit.Subtitle(signs, text: "", name: "Description");
        textHint = Kit.Note(card, text: "", name: "Hint");
        var clock = Kit.Figure(card, align: TextAlign.Center, name: "Clock");
        countdownTimer = Owner.Add(new CountdownTimer { Visuals = clock.Owner, TextCountdown = clock });
        Kit.SecondaryButton(card, "EXIT", leave);
        Owner.Active = false;
    }

    void Begin()
    {
        textHint.Text = Hints.GetRandomHelp();
        if (countdown is var (seconds, completed))
            countdownTimer.SetCountdown(seconds, completed);
    }
}
