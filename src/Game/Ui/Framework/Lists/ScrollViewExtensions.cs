using System.Numerics;

namespace Quarvel.Corvane.Interface;

public static class ScrollViewExtensions
{
    /// <summary>Scrolls until the middle of an element stands this far below the upper edge, or as far as the content reaches.</summary>
    public static void ScrollTo(this ScrollView view, Element target, float belowTop, float seconds = 0)
    {
        if (view.Content is not { } content)
            return;
        Canvas.LayOutAll();
        var at = content.Pose.ToLocal(target.Pose.ToWorld(new Vector3(target.Area.Center, 0))).Y;
        var room = content.Height - view.Owner.Element!.Height;
        var position = room <= 0 ? 1 : 1 - Math.Clamp((content.Area.Top - at - belowTop) / room, 0, 1);
        Tween.Kill(view);
        if (seconds <= 0)
            Place(position);
        else
            Tween.Value(view, view.NormalizedPosition.Y, position, seconds, Place);

        void Place(float y) => view.NormalizedPosition = view.NormalizedPosition with { Y = y };
    }
}
