namespace Quarvel.Corvane.Interface;

/// <summary>An amount that the player has won. It counts up, and only then his balance at the top right rises, though it was paid before.</summary>
public sealed class PresentGain : PresentPart
{
    const float CountSeconds = 0.8f;
    readonly PresentStage stage;
    readonly CurrencyType currency;
    readonly CurrencyDisplay balance;
    readonly Label textAmount;
    int shown;
    bool hasRisen;

    internal PresentGain(PresentStage stage, SceneObject line, CurrencyType currency, CurrencyDisplay balance)
    {
        (this.stage, this.currency, this.balance) = (stage, currency, balance);
        Kit.Sign(line, balance.Icon, balance.Color, 52);
        textAmount = Kit.BigFigure(line, name: "Amount");
        (textAmount.Tint, textAmount.Wraps, textAmount.Style) = (balance.Color, false, Look.BigFigure with { Size = 56 });
    }

    public int Amount { get; private set; }

    int Told => PresentRow.CountTold(currency, balance.Balance.Current);

    /// <summary>What is to be told; 0 hides it. Told while the window shows, it counts on from what has been shown.</summary>
    public void Set(int amount)
    {
        if (!stage.IsOpen)
            shown = 0;
        hasRisen = false;
        Amount = amount;
        Owner.Active = amount > 0;
        Tween.Kill(textAmount);
        textAmount.Text = Write(stage.IsOpen ? shown : amount);
        balance.Owner.Active = amount > 0;
        if (amount < 1)
            return;
        balance.SetAmount(Math.Max(0, Told - (amount - shown)), animate: false);
        stage.TellAgain(Owner);
    }

    protected internal override IEnumerable<float> Tell(PresentStage stage)
    {
        stage.Land(Owner);
        stage.Hear(static () => SoundManager.PlayCounterVariationBeta());
        var from = shown;
        shown = Amount;
        stage.Play(Tween.Whole(textAmount, from, Amount, CountSeconds, value => textAmount.Text = Write(value)));
        yield return CountSeconds;
        Rise();
        yield return PresentStage.Pause;
    }

    protected override void Created() => Follow(balance.Balance, _ =>
    {
        if (hasRisen)
            Rise();
    });

    void Rise()
    {
        hasRisen = true;
        balance.SetAmount(Told, animate: !stage.IsHurried);
    }

    static string Write(long amount) => Figures.WriteChange(amount);
}
