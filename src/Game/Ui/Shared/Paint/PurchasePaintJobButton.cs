using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Says what a paint costs, with the sign of universal blueprints beside the figure.</summary>
public sealed class PurchasePaintJobButton : Component
{
    const float SignSize = 30;
    const float Space = 10;
    Label textPrice = null!;

    public event Action? Clicked;

    public int Price { set => textPrice.Text = QVHelper.GetScoreFormat(value); }

    protected override void Created()
    {
        var button = Kit.PrimaryButton(Owner, clicked: () => Clicked?.Invoke(), text: "", name: "Buy");
        var row = Kit.Row(button.Owner, "Price", spacing: Space);
        row.Get<Row>()!.Align = new Vector2(0.5f);
        Write("Windows/BUY");
        Kit.Sign(row, Icon.Blueprint, Look.Text, SignSize);
        textPrice = Write(null);

        Label Write(string? term)
        {
            var label = Kit.Subtitle(row, term, text: term is null ? "" : null, name: term is null ? "Amount" : "Word");
            (label.Style, label.Wraps, label.Shadow) = (Look.Primary, false, Rgba.Black.WithAlpha(0.35f));
            return label;
        }
    }
}
