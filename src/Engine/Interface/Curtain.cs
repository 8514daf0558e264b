using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// Says that nothing can be seen through its object's picture. While that fills the screen, what lies behind it is not drawn, be it canvases
/// or the world.
/// </summary>
public sealed class Curtain : Component
{
    /// <summary>So much of a pixel may stay open at an edge, since places on a canvas are rounded.</summary>
    const float Tolerance = 0.01f;

    /// <summary>The foremost one that is closed.</summary>
    public static Curtain? Front
    {
        get
        {
            Curtain? front = null;
            foreach (var curtain in Host.Current.Curtains)
            {
                if (curtain.IsClosed && (front is null || front.IsBehind(curtain)))
                    front = curtain;
            }
            return front;
        }
    }

    /// <summary>What the curtain shows, if that is just what cameras see, pixel by pixel: they may as well draw it on the screen itself.</summary>
    public CameraImage? View => Owner.Get<Picture>() is { IsPlain: true, Image: CameraImage view } &&
        Owner.Element!.Canvas!.PixelSize == new Vector2(view.PixelWidth, view.PixelHeight) && Covered.Size == Owner.Element.Canvas.PixelSize
        ? view : null;

    protected override void Enabled() => Host.Current.Curtains.Add(this);
    protected override void Disabled() => Host.Current.Curtains.Remove(this);

    /// <summary>The part of the way from one of the owner's ancestors to the owner that comes next.</summary>
    internal SceneObject StepFrom(SceneObject ancestor)
    {
        var at = Owner;
        while (at.Parent != ancestor)
            at = at.Parent!;
        return at;
    }

    bool IsClosed
    {
        get
        {
            if (Owner.Get<Picture>() is not { IsRunning: true, Tint.A: >= 1 }
                || Owner.Element?.Canvas is not { IsRunning: true, Target: null } canvas)
                return false;
            for (var at = Owner; at is not null; at = at.Parent)
            {
                if (at.Get<ElementGroup>() is { IsRunning: true, Opacity: < 1 } || at.Get<Mask>() is { IsRunning: true })
                    return false;
            }
            var covered = Covered;
            return covered.X <= Tolerance && covered.Y <= Tolerance &&
                covered.Right >= canvas.PixelSize.X - Tolerance && covered.Top >= canvas.PixelSize.Y - Tolerance;
        }
    }

    /// <summary>In pixels; nothing for what is turned.</summary>
    Area Covered
    {
        get
        {
            var (world, area, toPixels) = (Pose.World, Owner.Element!.Area, Owner.Element.Canvas!.ToPixels);
            if (world.M12 != 0 || world.M21 != 0)
                return default;
            var min = Vector2.Transform(new Vector2((area.X * world.M11) + world.M41, (area.Y * world.M22) + world.M42), toPixels);
            var max = Vector2.Transform(new Vector2((area.Right * world.M11) + world.M41, (area.Top * world.M22) + world.M42), toPixels);
            return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    bool IsWithin(SceneObject ancestor)
    {
        for (var at = Owner; at is not null; at = at.Parent)
        {
            if (at == ancestor)
                return true;
        }
        return false;
    }

    /// <summary>Whether the other one is drawn later.</summary>
    bool IsBehind(Curtain other)
    {
        var (mine, others) = (Owner.Element!.Canvas!, other.Owner.Element!.Canvas!);
        if (mine != others)
            return Host.Current.Canvases.IndexOf(mine) < Host.Current.Canvases.IndexOf(others);
        var shared = Owner;
        while (!other.IsWithin(shared))
            shared = shared.Parent!;
        return shared == Owner || (shared != other.Owner && StepFrom(shared).SiblingIndex < other.StepFrom(shared).SiblingIndex);
    }
}
