namespace Quarvel.Corvane.Interface;

/// <summary>
/// What the player has of a currency: <c>CurrencyDisplay.Add(header, new GoldDisplay())</c>. It follows the balance; a gain is named first
/// and then counted up to. Who has none of the currency does not see it.
/// </summary>
public abstract class CurrencyDisplay(LiveValue<int> balance, Icon icon, Rgba color, string explanation) : Component
{
    const float CountSeconds = 1;

    /// <summary>How long a gain shows before the number runs.</summary>
    const float DelayCounterIsHidden = 1;
    Label textAmount = null!;
    int prevAmount;

    public LiveValue<int> Balance => balance;
    public Icon Icon => icon;
    public Rgba Color => color;

    /// <summary>The screen tells the display its amounts by <see cref="SetAmount"/>, when it is ready for them.</summary>
    public bool ManualInit { get; init; }

    /// <summary>Whether a screen for which the currency matters also tells of an empty purse.</summary>
    public bool ShowsNone { get; init; }

    /// <summary>Where a tap leads.</summary>
    public Action? Opens { get; init; }

    public static T Add<T>(SceneObject parent, T display) where T : CurrencyDisplay
    {
        display.Dress(parent);
        return display;
    }

    public void SetAmount(int amount, bool animate)
    {
        Tween.Kill(textAmount);
        Owner.Active = amount > 0 || ShowsNone;
        var from = prevAmount;
        prevAmount = amount;
        textAmount.Tint = Look.Text;
        if (!animate || amount <= from || !IsRunning)
        {
            textAmount.Text = QVHelper.GetScoreFormat(amount);
            return;
        }
        SoundManager.PlayMatchRewardBlipSound();
        textAmount.Text = "+" + QVHelper.GetScoreFormat(amount - from);
        textAmount.Tint = Look.Gold;
        Kit.CountTo(textAmount, from, amount, CountSeconds).After(DelayCounterIsHidden, () => textAmount.Tint = Look.Text);
    }

    protected override void Created()
    {
        Owner.GetOrAdd<Tooltip>().Text = Explain(explanation);
        if (Opens is not null)
        {
            Owner.Get<Plate>()!.TakesTouches = true;
            Owner.Add(new Button()).Clicked += Opens;
        }
        if (!ManualInit)
            Follow(balance, amount => SetAmount(amount, animate: true));
    }

    protected virtual string Explain(string term) => Texts.Of(term);

    void Dress(SceneObject parent)
    {
        textAmount = Kit.Counter(parent, icon, color, 0, GetType().Name);
        textAmount.Owner.Parent!.Active = !ManualInit;
        textAmount.Owner.Parent.Add(this);
    }
}
