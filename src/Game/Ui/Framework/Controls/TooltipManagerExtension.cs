using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Shows a tooltip where the pointer rests, until it moves on.</summary>
public sealed class TooltipManagerExtension : Component
{
    const float Distance = 6;
    static readonly TimeSpan rest = TimeSpan.FromSeconds(0.5);
    static TooltipManagerExtension? instance;
    bool isEnabled = true;
    TimeSpan since;
    Vector2 pointer;
    Tooltip? shown;
    SceneObject? bubble;
    bool hasLooked;

    public static TooltipManagerExtension? Instance => instance.Alive();

    public void EnableTooltips() => isEnabled = true;

    public void DisableTooltips()
    {
        isEnabled = false;
        Hide();
    }

    protected override void Created() => instance = this;

    protected override void Frame()
    {
        var host = Host.Current;
        if (host.Touches.Pointer != pointer || host.Touches.Touches.Count > 0)
        {
            (pointer, since, hasLooked) = (host.Touches.Pointer, host.Clock.RealTime, false);
            Hide();
        }
        else if (bubble.Alive() is not null && (shown is not { IsRunning: true } || Tooltip.At(pointer) != shown))
        {
            // Something else has come to lie under the pointer.
            hasLooked = false;
            Hide();
        }
        else if (isEnabled && !hasLooked && host.Clock.RealTime - since >= rest)
        {
            hasLooked = true;
            Show(Tooltip.At(pointer));
        }
    }

    protected override void Disabled() => Hide();

    void Show(Tooltip? tooltip)
    {
        if (tooltip?.Owner.Element is not { Canvas: { } canvas } element)
            return;
        var (top, foot) = (At(element.Area.Top + Distance), At(element.Area.Y - Distance));
        (shown, bubble) = (tooltip, Kit.Bubble(canvas.Owner, tooltip.Text, top, tooltip.Content));
        // Without room above, it stands below what it explains.
        if (bubble.Element!.Position.Y < top.Y)
            bubble.Element.Position = bubble.Element.Position with { Y = foot.Y - bubble.Element.Height };

        Vector2 At(float y)
        {
            var place = element.Pose.ToWorld(new Vector3(element.Area.Center.X, y, 0));
            return new(place.X, place.Y);
        }
    }

    void Hide()
    {
        bubble.Alive()?.Destroy();
        (shown, bubble) = (null, null);
    }
}
