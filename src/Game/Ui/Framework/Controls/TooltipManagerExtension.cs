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
        (shown, bubble) = (tooltip, Kit.Bubble(canvas.Owner, tooltip.Text, default, tooltip.Content));
        bubble.Element!.Position = FindPlace(element, canvas, bubble.Element.Size);
    }

    /// <summary>
    /// Above what it explains, else below or beside it: the first place on the screen that hides no words of another button. In a crowd it lies
    /// over the end of their lines.
    /// </summary>
    static Vector2 FindPlace(Element element, Canvas canvas, Vector2 size)
    {
        var room = (canvas.Owner.Element!.Size / 2) - new Vector2(Look.Gap);
        var (low, high) = (At(element.Area.Min), At(element.Area.Max));
        var (middle, half) = ((low + high) / 2, size / 2);
        var end = Math.Clamp(MathF.Max(middle.X, high.X - half.X), half.X - room.X, room.X - half.X);
        var foot = Math.Clamp(middle.Y - half.Y, -room.Y, room.Y - size.Y);
        Area[] places =
        [
            new(end - half.X, high.Y + Distance, size.X, size.Y), new(end - half.X, low.Y - Distance - size.Y, size.X, size.Y),
            new(high.X + Distance, foot, size.X, size.Y), new(low.X - Distance - size.X, foot, size.X, size.Y),
        ];
        // A place that was moved to the edge may lie beyond it by a rounding.
        var screen = new Area(-room.X, -room.Y, 2 * room.X, 2 * room.Y).Grown(1);
        var onScreen = Array.FindAll(places, place => screen.Contains(place.Min) && screen.Contains(place.Max));
        var free = onScreen.Where(place => !HidesWords(place, element, canvas)).Concat(onScreen).Append(places[1]).First();
        return new(free.Center.X, free.Y);

        Vector2 At(Vector2 corner)
        {
            var place = element.Pose.ToWorld(new Vector3(corner, 0));
            return new(place.X, place.Y);
        }
    }

    static bool HidesWords(Area place, Element explained, Canvas canvas)
    {
        const int steps = 4;
        for (var i = 0; i < (steps + 1) * (steps + 1); i++)
        {
            var point = place.Min + (place.Size * new Vector2(i % (steps + 1), i / (steps + 1)) / steps);
            if (Canvas.ElementAt(canvas.ToScreen(point))?.Owner.GetInParents<Button>()?.Owner is { } other
                && !explained.Owner.IsWithin(other) && other.GetInTree<Label>() is not null)
                return true;
        }
        return false;
    }

    void Hide()
    {
        bubble.Alive()?.Destroy();
        (shown, bubble) = (null, null);
    }
}
