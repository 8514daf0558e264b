namespace Quarvel.Corvane.Interface;

/// <summary>
/// Tells how many matches in a row somebody has won: with all its words on the versus screen, as a flame with its number on a plate.
/// </summary>
public sealed class OnFireText : Component
{
    const float FadeInSeconds = 2;
    const float SignSize = 20;
    public static readonly Rgba Flame = Rgba.Parse("#FF9A2E");
    Label? header;
    Label? footer;
    Label counter = null!;

    public required bool IsShort { get; init; }

    public void Init(int count)
    {
        header?.Text = Texts.Of("ON FIRE");
        counter.Text = Figures.Write(count);
        footer?.Text = Texts.Of("Statistics/Wins In A Row");
    }

    public void OnAppearAtOpponentsPresentationPanel()
    {
        var group = Owner.GetOrAdd<ElementGroup>();
        group.Opacity = 0;
        group.FadeTo(1, FadeInSeconds);
    }

    protected override void Created()
    {
        Owner.Add(new Column { Spacing = -2, Align = new(0.5f) });
        if (!IsShort)
            header = Write(Kit.Caption(Owner, text: "", align: TextAlign.Center, name: "Header"));
        var middle = Kit.Row(Owner, "Streak", spacing: 4);
        middle.Get<Row>()!.Align = new(0.5f);
        Kit.Sign(middle, Icon.Flame, Flame, SignSize);
        counter = Write(Kit.Figure(middle, align: TextAlign.Center, name: "Wins"));
        if (IsShort)
            return;
        Kit.Sign(middle, Icon.Flame, Flame, SignSize);
        footer = Write(Kit.Note(Owner, text: "", align: TextAlign.Center, name: "Footer"));

        static Label Write(Label label)
        {
            (label.Tint, label.Wraps) = (Flame, false);
            return label;
        }
    }
}
