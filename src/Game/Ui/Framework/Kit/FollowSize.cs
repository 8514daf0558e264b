using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Tells a screen its size, at the beginning and whenever it changes. One that is too small is shown scaled down, whole.</summary>
sealed class FollowSize(Vector2 least, Action<Vector2> arrange) : Component
{
    Vector2 known;

    protected override void Created() => Follow();
    protected override void Frame() => Follow();

    void Follow()
    {
        var element = Owner.Element!;
        var room = element.ParentElement?.Size ?? element.Size;
        if (room == known || room.X <= 0 || room.Y <= 0)
            return;
        known = room;
        var scale = Math.Min(1, Math.Min(room.X / least.X, room.Y / least.Y));
        element.Place(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f), Vector2.Zero, room / scale);
        Owner.Pose.Scale = new Vector3(scale);
        arrange(room / scale);
    }
}
