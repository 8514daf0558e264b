using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One tab of the navigation bar. The selected one is lit, and all keep their places: a hand finds them without a look.</summary>
public sealed class NavBarButton : QVButtonBase
{
    const float DurationTransition = 0.5f;
    const float Height = 84;
    readonly ElementGroup light;
    readonly Picture sign;
    readonly Label label;
    bool? isSelected;

    NavBarButton(SceneObject holder, string term, Icon icon, bool isLandscape)
    {
        holder.Add(isLandscape
            ? new LayoutItem { PreferredHeight = Height }
            : new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1 });
        var lit = Kit.Box(holder, "Light");
        light = lit.Add(new ElementGroup { Opacity = 0 });
        lit.Add(new Picture { Tint = Look.Action.WithAlpha(0.16f) });
        var edge = Kit.Box(lit, "Edge").Add(new Picture { Tint = Look.Action }).Owner.Element!;
        if (isLandscape)
            edge.Place(default, new(0, 1), new(0, 0.5f), default, new(3, 0));
        else
            edge.Place(new(0, 1), Vector2.One, new(0.5f, 1), default, new(0, 3));
        sign = Kit.Sign(holder, icon, size: 30);
        sign.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), new(0, 12), new(30));
        label = Kit.Note(holder, term, align: TextAlign.Center, name: "Title");
        (label.Style, label.Wraps, label.Overflow) = (Look.Note with { Font = Font.CondensedBold, Size = 17 }, false, TextOverflow.Shrink);
        label.Owner.Element!.Place(new(0, 0.5f), new(1, 0.5f), new(0.5f), new(0, -20), new(-10, 24));
    }

    public static NavBarButton Make(SceneObject parent, string term, Icon icon, bool isLandscape, Action clicked)
    {
        var holder = Kit.Box(parent, term[(term.LastIndexOf('/') + 1)..]);
        holder.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        var button = holder.Add(new NavBarButton(holder, term, icon, isLandscape));
        button.Clicked += clicked;
        return button;
    }

    /// <summary>Says how much waits behind the tab.</summary>
    public void Wear(BadgeController badge)
    {
        var place = Kit.Badge(sign.Owner, badge).Owner.Element!;
        (place.Pivot, place.Position) = (new(0, 0.5f), new(-12, 0)); // a long one grows away from the sign
    }

    public void SetSelected(bool selected)
    {
        if (isSelected == selected)
            return;
        var seconds = isSelected is null ? 0 : DurationTransition;
        isSelected = selected;
        sign.Tint = label.Tint = selected ? Look.Text : Look.Quiet;
        Tween.Kill(light);
        light.FadeTo(selected ? 1 : 0, seconds);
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
