namespace Quarvel.Corvane.Interface;

/// <summary>The tabs of the menu: at the left edge of a wide screen, at the foot of a high one.</summary>
public sealed class MainNavBar : Component
{
    public const float Thickness = 88;
    const float Seconds = 0.25f;
    readonly List<(NavBarButton Button, Panel Target)> tabs = [];
    bool _isVisible = true;

    public required bool isLandscape { get; init; }

    /// <summary>Raised while the bar comes or goes, with the part of it that shows.</summary>
    public event Action<float>? Moved;

    public void AddTab(string term, Icon icon, Panel target, Action open)
    {
        tabs.Add((NavBarButton.Make(Owner, term, icon, isLandscape, open), target));
    }

    public void Show() => Slide(true);
    public void Hide() => Slide(false);

    protected override void Created()
    {
        var element = Owner.Element!;
        if (isLandscape)
        {
            element.Place(default, new(0, 1), new(0, 0.5f), default, new(Thickness, 0));
            Owner.Add(new Column { Padding = new(0, 12, 0, 12) });
        }
        else
        {
            element.Place(default, new(1, 0), new(0.5f, 0), default, new(0, Thickness));
            Owner.Add(new Row());
        }
        Owner.Add(new Picture { Tint = Look.Ink.WithAlpha(0.86f), TakesTouches = true });
    }

    protected override void Frame()
    {
        foreach (var (button, target) in tabs)
            button.SetSelected(Panel.currentPanel == target);
    }

    void Slide(bool show)
    {
        if (_isVisible == show)
            return;
        _isVisible = show;
        Tween.Kill(this);
        Tween.Value(this, show ? 0 : 1, show ? 1 : 0, Seconds, part =>
        {
            Owner.Element!.Position = isLandscape ? new(-Thickness * (1 - part), 0) : new(0, -Thickness * (1 - part));
            Moved?.Invoke(part);
        });
    }
}
