namespace Quarvel.Corvane.Ads;

/// <summary>Keeps the screen, but not its windows, from being touched until an advertisement comes. It never stays for long.</summary>
public sealed class WaitingForAdOverlay : Component
{
    const float Timeout = 30;
    static WaitingForAdOverlay? instance;

    public static void Show()
    {
        Hide();
        if (WindowManager.Instance is not { Owner.Parent: { } screen } windows)
        {
            Host.Current.Log.Warning("No interface manager found!");
            return;
        }
        var place = Kit.Box(screen, nameof(WaitingForAdOverlay));
        place.SiblingIndex = windows.Owner.SiblingIndex;
        instance = place.Add(new WaitingForAdOverlay());
    }

    public static void Hide()
    {
        instance.Alive()?.Owner.Destroy();
        instance = null;
    }

    protected override void Created()
    {
        Owner.Add(new Picture { Tint = Look.Ink.WithAlpha(0.7f), TakesTouches = true });
        Kit.Spinner(Owner);
        After(Timeout, Hide);
    }
}
