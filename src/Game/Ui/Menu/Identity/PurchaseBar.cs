namespace Quarvel.Corvane.Interface;

/// <summary>
/// What the things cost in all that the player tries on, and the button that buys them. When he is short of money, it says how much is
/// missing.
/// </summary>
sealed class PurchaseBar : Component
{
    const float FigureWidth = 96;
    readonly Label textTotal;
    readonly Label textMissing;
    readonly NormalButton button;

    readonly string missing;

    PurchaseBar(SceneObject row, Icon currency, string missing, Action buy, string name)
    {
        this.missing = missing;
        Kit.Sign(row, currency, Look.Foam, 36);
        textTotal = Kit.BigFigure(row, name: "Total").Sized(FigureWidth);
        textMissing = Kit.Text(row, text: "", name: "Missing").Sized(0, share: 1);
        textMissing.Tint = Look.Warning;
        button = Kit.PrimaryButton(row, "Windows/Buy and wear", buy, name: name);
    }

    /// <param name="missing">The term that says how much is missing of what.</param>
    /// <param name="source">The term that says where it comes from.</param>
    /// <param name="name">The name of the button.</param>
    public static PurchaseBar Make(SceneObject parent, Icon currency, string missing, string source, Action buy, string name)
    {
        var row = Kit.Row(parent, "Purchase");
        var bar = row.Add(new PurchaseBar(row, currency, missing, buy, name));
        bar.textMissing.Explained(source);
        return bar;
    }

    public void Show(bool isNeeded, int total, int balance)
    {
        Owner.Active = isNeeded;
        textTotal.Text = QVHelper.GetScoreFormat(total);
        textMissing.Text = BAASManager.IsPurseUnknown
            ? Texts.Of("System/Offline")
            : Texts.Of(missing, ("amount", total - balance));
        textMissing.Owner.Active = total > balance;
        button.Owner.Active = total <= balance;
    }
}
