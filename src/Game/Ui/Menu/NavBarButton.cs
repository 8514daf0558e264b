using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One tab of the navigation bar.</summary>
public sealed class NavBarButton : QVButtonBase
{
    readonly Picture light;
    readonly Picture edge;
    readonly Picture sign;
    readonly Label label;

    NavBarButton(SceneObject holder, string term, Icon icon, bool isLandscape)
    {
        light = Kit.Box(holder, "Light").Add(new Picture { Tint = Look.Action.WithAlpha(0.16f) });
        edge = Kit.Box(holder, "Edge").Add(new Picture { Tint = Look.Action });
        if (isLandscape)
            edge.Owner.Element!.Place(default, new(0, 1), new(0, 0.5f), default, new(3, 0));
        else
            edge.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), default, new(0, 3));
        sign = Kit.Sign(holder, icon, size: 30);
        sign.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), new(0, 12), new(30));
        label = Kit.Note(holder, term, align: TextAlign.Center, name: "Title");
        (label.Style, label.Wraps) = (Look.Note with { Font = Font.CondensedBold, Size = 17 }, false);
        label.Owner.Element!.Place(new(0, 0.5f), new(1, 0.5f), new(0.5f), new(0, -20), new(0, 24));
    }

    public static NavBarButton Make(SceneObject parent, string term, Icon icon, bool isLandscape, Action clicked)
    {
        var holder = Kit.Box(parent, term);
        holder.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        var button = holder.Add(new NavBarButton(holder, term, icon, isLandscape));
        button.Clicked += clicked;
        return button;
    }

    public void SetSelected(bool selected)
    {
        light.On = edge.On = selected;
        sign.Tint = label.Tint = selected ? Look.Text : Look.Quiet;
    }

    protected override void FingerDown()
    {
        base.FingerDown();
        SoundManager.PlayNavBarButtonDown();
    }

    protected override void FingerUp()
    {
        base.FingerUp();
        SoundManager.PlayNavBarButtonUp();
    }
}
