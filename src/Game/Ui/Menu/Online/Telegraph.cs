using System.Numerics;
using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The engine telegraph of a ship: half a dial with four fields, from the weakest opponents at the left to the strongest. Its pointer ticks
/// over the marks between them.
/// </summary>
public sealed class Telegraph : Component
{
    const float Width = 320;
    const float Height = 172;
    const float Hub = 22;
    const float FieldAngle = 45;

    /// <summary>The pointer ticks as soon as it is so many degrees behind a mark.</summary>
    const float MarkWidth = 2.5f;
    static readonly int[] shownRanks = [3, 9, 14, 20];
    SceneObject pointer = null!;
    float tickedAt;

    public static Telegraph Make(SceneObject parent) => Kit.Box(parent, nameof(Telegraph), height: Height).Add(new Telegraph());

    /// <summary>Where the pointer stands for the opponents of a class.</summary>
    public static float AngleOf(MatchmakingClasses shownClass) => shownClass switch
    {
        MatchmakingClasses.Tier1 => -22.5f,
        MatchmakingClasses.Tier2 => -67.5f,
        MatchmakingClasses.Tier3 => -112.5f,
        MatchmakingClasses.Tier4 or MatchmakingClasses.Tier5 => -159.5f,
        _ => 0,
    };

    /// <summary>Over the whole dial and back, as one does before an order.</summary>
    public void Ring()
    {
        Tween.Kill(pointer);
        (pointer.Pose.Angles, tickedAt) = (Vector3.Zero, 0);
        pointer.RotateTo(new Vector3(0, 0, -180), 0.5f).With(Ease.Linear).WhenDone(() =>
        {
            SoundManager.PlayTelegraphBell();
            pointer.RotateTo(Vector3.Zero, 0.5f).With(Ease.Linear).WhenDone(SoundManager.PlayTelegraphBell);
        });
    }

    public void SetGraphPointer(float degrees, float seconds)
    {
        Tween.Kill(pointer);
        pointer.RotateTo(new Vector3(0, 0, degrees), seconds).With(Ease.InQuad);
    }

    protected override void Created()
    {
        var dial = Kit.Box(Owner, "Dial", Width, Height);
        dial.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), default, new(Width, Height));
        dial.Add(new Picture { Image = Host.Current.Assets.GetOrMake<Image>("Telegraph/Dial", static () => new DrawnImage(Width, Height, PaintDial)) });
        for (var field = 0; field < shownRanks.Length; field++)
        {
            var (x, y) = MathF.SinCos(((field + 0.5f) * FieldAngle - 90) * MathF.PI / 180);
            var place = Kit.Box(dial, "Rank").Element!;
            place.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f), new Vector2(x * 108, Hub + (y * 108)), new(40, 40));
            place.Owner.Add(new Picture { Image = QVHelper.GetRankIcon(shownRanks[field]) });
        }
        pointer = Kit.Box(dial, "Pointer");
        pointer.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(1, 0.5f), new(0, Hub), new(82, 14));
        pointer.Add(new Picture { Image = Host.Current.Assets.GetOrMake<Image>("Telegraph/Pointer", static () => new DrawnImage(82, 14, PaintPointer)) });
    }

    protected override void Frame()
    {
        var angle = MathF.Abs(pointer.Pose.Angles.Z);
        var behindMark = (angle - (FieldAngle / 2)) % FieldAngle;
        if (behindMark >= MarkWidth || angle <= 2 || MathF.Abs(angle - tickedAt) < 2)
            return;
        tickedAt = angle;
        SoundManager.PlayTelegraphTick();
    }

    static void PaintDial(SKCanvas canvas)
    {
        var hub = new SKPoint(Width / 2, Height - Hub);
        using var paint = new SKPaint { IsAntialias = true };
        Fan(150, Look.Gold);
        Fan(144, Look.Ink);
        Fan(139, Look.Line);
        paint.Style = SKPaintStyle.Stroke;
        paint.Color = Color(Look.Gold);
        paint.StrokeWidth = 2;
        for (var mark = 0; mark <= shownRanks.Length; mark++)
        {
            var (sin, cos) = MathF.SinCos(mark * FieldAngle * MathF.PI / 180);
            canvas.DrawLine(hub.X - (cos * 64), hub.Y - (sin * 64), hub.X - (cos * 139), hub.Y - (sin * 139), paint);
        }
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawCircle(hub, Hub - 4, paint);

        void Fan(float radius, Rgba color)
        {
            paint.Color = Color(color);
            canvas.DrawArc(new SKRect(hub.X - radius, hub.Y - radius, hub.X + radius, hub.Y + radius), 180, 180, useCenter: true, paint);
        }
    }

    static void PaintPointer(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Color(Look.Action) };
        using var way = new SKPathBuilder();
        way.AddPoly([new(0, 7), new(18, 0), new(18, 4), new(82, 3), new(82, 11), new(18, 10), new(18, 14)], true);
        using var shape = way.Detach();
        canvas.DrawPath(shape, paint);
    }

    static SKColor Color(Rgba color) => new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255));
}
