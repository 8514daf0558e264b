namespace Quarvel.Corvane.Interface;

/// <summary>
/// The tabs of the menu: at the left edge of a wide screen, at the foot of a high one. Screens that need all the room send it away.
/// </summary>
public sealed class MainNavBar : Component
{
    public const float Thickness = 88;
    static MainNavBar? instance;
    readonly List<(NavBarButton Button, Type Target)> tabs = [];
    bool isVisible = true;
    Type? shownPanel;

    public required bool IsLandscape { get; init; }

    /// <summary>The tab of the player himself, to which others lead.</summary>
    public NavBarButton? ProfileButton { get; set; }

    /// <summary>Raised while the bar comes or goes, with the part of it that shows.</summary>
    public event Action<float>? Moved;

    /// <summary>Whether the bar shows, or is on its way there.</summary>
    public static bool IsVisible => instance.Alive() is { isVisible: true };

    public static void Show() => instance.Alive()?.Slide(true);
    public static void Hide() => instance.Alive()?.Slide(false);

    /// <summary>Hides the bar without a movement.</summary>
    public static void HideInstant() => instance.Alive()?.Place(0);

    /// <summary>Goes back to the first tab.</summary>
    public static void SetBackToStartPanel()
    {
        if (StartInterfaceManager.Instance is not null)
            StartInterfaceManager.OpenTab(StartInterfaceManager.MainNavigation);
    }

    /// <summary>Lights the profile's tab until another panel shows.</summary>
    public static void SetProfileButtonSelected()
    {
        if (instance.Alive() is not { } bar)
            return;
        if (bar.ProfileButton is { } profile)
            bar.Select(profile);
        else
            Host.Current.Log.Warning("NavBarButtonProfile is null!");
    }

    /// <summary>Adds a tab that is lit while its panel shows.</summary>
    public NavBarButton AddTab(string term, Icon icon, Type target, Action open)
    {
        var button = NavBarButton.Make(Owner, term, icon, IsLandscape, open);
        tabs.Add((button, target));
        return button;
    }

    protected override void Created()
    {
        instance = this;
        var element = Owner.Element!;
        if (IsLandscape)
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
        // The tab that was touched is lit before its panel has come.
        if ((Panel.SelectedPanel ?? Panel.CurrentPanel)?.GetType() is not { } panel || panel == shownPanel)
            return;
        shownPanel = panel;
        Select(tabs.Find(tab => tab.Target == panel).Button);
    }

    protected override void Destroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    void Select(NavBarButton? selected)
    {
        foreach (var (button, _) in tabs)
            button.SetSelected(button == selected);
    }

    void Slide(bool show)
    {
        if (isVisible == show)
            return;
        var from = isVisible ? 1 : 0;
        Place(from);
        isVisible = show;
        Tween.Value(this, from, show ? 1 : 0, IsLandscape ? 0.25f : 0.5f, Move);
    }

    void Place(float part)
    {
        Tween.Kill(this);
        isVisible = part > 0;
        Move(part);
    }

    void Move(float part)
    {
        foreach (var (button, _) in tabs)
            button.IsInteractable = part >= 1;
        Owner.Element!.Position = IsLandscape ? new(-Thickness * (1 - part), 0) : new(0, -Thickness * (1 - part));
        Moved?.Invoke(part);
    }
}
