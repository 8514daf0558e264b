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

    PurchaseBar(SceneObject row, Icon currency, Action buy, string name)
    {
        Kit.Sign(row, currency, Look.Foam, 36);
        textTotal = Kit.BigFigure(row, name: "Total").Sized(FigureWidth);
        textMissing = Kit.Text(row, text: "", name: "Missing").Sized(0, share: 1);
        textMissing.Tint = Look.Warning;
        button = Kit.PrimaryButton(row, "Windows/Buy and wear", buy, name: name);
    }

    /// <param name="name">The name of the button.</param>
    public static PurchaseBar Make(SceneObject parent, Icon currency, Action buy, string name)
    {
        var row = Kit.Row(parent, "Purchase");
        return row.Add(new PurchaseBar(row, currency, buy, name));
    }

    public void Show(bool isNeeded, int total, int balance)
    {
        Owner.Active = isNeeded;
        textTotal.Text = QVHelper.GetScoreFormat(total);
        textMissing.Text = BAASManager.IsPurseUnknown
            ? Texts.Of("System/Offline")
            : Texts.Of("Windows/{amount} are missing", ("amount", QVHelper.GetScoreFormat(total - balance)));
        textMissing.Owner.Active = total > balance;
        button.Owner.Active = total <= balance;
    }
}
