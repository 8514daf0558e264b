using System.Globalization;
using System.Numerics;
using Brinewake.Engine;
using Quarvel.Corvane;
using SkiaSharp;

namespace Brinewake;

/// <summary>The first thing to be seen: the sea at night, the title, and a button that puts to sea.</summary>
sealed class TitleScene : Component
{
    static readonly Vector2 middle = new(0.5f);
    Label status = null!;
    Label caption = null!;
    Camera camera = null!;
    TimeSpan? underWaySince;

    protected override void Created()
    {
        Owner.Add(new Sea { Size = new Vector2(60), Moon = new Vector3(0, 3, 0.02f) });
        camera = new SceneObject("Camera", Owner).Add(new Camera { IsOrthographic = true, OrthographicSize = 7, ClearColor = Rgba.Parse("#071A2E") });
        camera.Pose.Position = new Vector3(0, 0, -10);

        var canvas = new SceneObject("Canvas", Owner);
        canvas.Add(new Canvas());
        Text(canvas, "Title", 90, 90, new TextStyle(Font.CondensedExtraBold, 84) { Spacing = 0.04f }).Text = "BRINEWAKE";
        status = Text(canvas, "Status", 20, 30, new TextStyle(Font.Regular, 20));
        status.Tint = Rgba.Parse("#9DB4C8");
        caption = MakeButton(canvas);
        ShowState();
    }

    protected override void Frame()
    {
        if (underWaySince is not { } since)
            return;
        camera.Pose.Position += new Vector3(0, 0.6f * Host.Current.Clock.DeltaSeconds, 0);
        status.Text = string.Create(CultureInfo.CurrentCulture, $"Under way for {(Host.Current.Clock.Time - since).TotalSeconds:0} s");
    }

    static Label Text(SceneObject parent, string name, float y, float height, TextStyle style)
    {
        var holder = new SceneObject(name, parent);
        holder.Add(new Element()).Place(middle, middle, middle, new Vector2(0, y), new Vector2(560, height));
        return holder.Add(new Label { Style = style, Align = TextAlign.Center, Shadow = Rgba.Black.WithAlpha(0.6f) });
    }

    Label MakeButton(SceneObject parent)
    {
        var holder = new SceneObject("PutToSea", parent);
        holder.Add(new Element()).Place(middle, middle, middle, new Vector2(0, -60), new Vector2(240, 72));
        var plate = holder.Add(new Picture { Image = Plate(240, 72), TakesTouches = true });
        var button = holder.Add(new Button());
        button.Clicked += () =>
        {
            underWaySince = underWaySince is null ? Host.Current.Clock.Time : null;
            ShowState();
        };
        button.LookChanged += () =>
        {
            holder.ScaleTo(button.IsPressed ? 0.95f : 1, 0.1f);
            plate.Tint = button.IsHovered || button.IsPressed ? Rgba.White : Resting;
        };
        plate.Tint = Resting;
        var text = new SceneObject("Caption", holder);
        text.Add(new Element()).Fill();
        return text.Add(new Label { Style = new TextStyle(Font.CondensedBold, 28) { Spacing = 0.05f, Capitals = true }, Align = TextAlign.Center });
    }

    static Rgba Resting => new(0.88f, 0.88f, 0.88f);

    void ShowState()
    {
        caption.Text = underWaySince is null ? "Put to sea" : "Drop anchor";
        status.Text = underWaySince is null ? "At anchor. The night is calm." : "Under way";
    }

    /// <summary>An orange plate with two cut corners.</summary>
    static DrawnImage Plate(float width, float height) => new(width, height, canvas =>
    {
        const float cut = 12;
        using var shape = new SKPath();
        shape.AddPoly([new(cut, 0), new(width, 0), new(width, height - cut), new(width - cut, height), new(0, height), new(0, cut)]);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, 0), new SKPoint(0, height), [new(0xFF, 0x9A, 0x3C), new(0xE8, 0x76, 0x0C), new(0xB8, 0x52, 0x00)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPath(shape, paint);
    });
}
