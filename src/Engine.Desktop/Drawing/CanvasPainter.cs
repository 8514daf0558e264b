using System.Numerics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Draws the canvases through the batch of quads. Colours are multiplied by their opacity.</summary>
sealed class CanvasPainter(Textures textures, CameraTargets targets) : Painter
{
    const int Quads = 7;
    const float LargestSide = 1024;
    readonly Stack<Area> masks = new();
    int height;

    /// <summary>Pictures keep their upper row first, where the screen has its lowest.</summary>
    bool isTurned;

    /// <summary>Stands for everything that was drawn in this frame, and in the one before.</summary>
    ulong look;
    ulong lastLook;
    bool hasChanged;
    bool isPreparing;
    bool isForeseeing;

    /// <summary>
    /// Makes the pictures that are new before anything is drawn: one that is added while its texture is being drawn from waits for the
    /// whole drawing so far.
    /// </summary>
    public void Prepare()
    {
        isPreparing = true;
        Canvas.PaintAll(this);
        isPreparing = false;
    }

    /// <summary>Has the pixels made for all that shows, while there is no device yet.</summary>
    public void Foresee()
    {
        isForeseeing = true;
        Prepare();
        isForeseeing = false;
    }

    public void Begin(int width, int screenHeight)
    {
        look = 0;
        Enter(width, screenHeight, intoPicture: false);
    }

    /// <summary>Draws a canvas into its picture, on nothing and complete at once.</summary>
    public void DrawInto(CameraImage picture, Canvas canvas)
    {
        var (before, isPatient) = (look, textures.IsPatient);
        textures.IsPatient = true;
        isPreparing = true;
        canvas.Paint(this);
        isPreparing = false;
        Raylib.BeginTextureMode(targets.Get(picture).Sheet);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Enter(picture.PixelWidth, picture.PixelHeight, intoPicture: true);
        canvas.Paint(this);
        Leave();
        Raylib.EndTextureMode();
        (look, textures.IsPatient) = (before, isPatient);
    }

    void Enter(int width, int pixelHeight, bool intoPicture)
    {
        (height, isTurned) = (pixelHeight, intoPicture);
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(
            Matrix4x4.CreateOrthographicOffCenter(0, width, isTurned ? height : 0, isTurned ? 0 : height, -1, 1)));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    public void End()
    {
        Leave();
        // A clock that jumps to the next second does not move; what changes twice in a row does.
        var changes = look != lastLook;
        if (changes && hasChanged)
            Host.Current.Pace.Hurry();
        (lastLook, hasChanged) = (look, changes);
    }

    void Leave()
    {
        Rlgl.SetTexture(0);
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableScissorTest();
        masks.Clear();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public override void Quad(Image? image, Area part, Area area, Rgba tint)
    {
        if (!TryBegin(image, tint, out var place))
            return;
        float left = place.X + (part.X * place.Width), right = place.X + (part.Right * place.Width);
        float top = place.Y + ((1 - part.Top) * place.Height), bottom = place.Y + ((1 - part.Y) * place.Height);
        Corner(left, top, area.X, area.Top);
        Corner(left, bottom, area.X, area.Y);
        Corner(right, bottom, area.Right, area.Y);
        Corner(right, top, area.Right, area.Top);
        Rlgl.End();
    }

    public override void Triangles(Image? image, Area area, ReadOnlySpan<Vector2> corners, Rgba tint)
    {
        if (!TryBegin(image, tint, out var place))
            return;
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            // Quads with two corners in one place keep everything in one batch.
            Put(corners[i]);
            Put(corners[i + 1]);
            Put(corners[i + 2]);
            Put(corners[i + 2]);
        }
        Rlgl.End();

        void Put(Vector2 at)
        {
            var (u, v) = image is null ? (0, 0) : ((at.X - area.X) / area.Width, (area.Top - at.Y) / area.Height);
            Corner(place.X + (u * place.Width), place.Y + (v * place.Height), at.X, at.Y);
        }
    }

    public override void PushMask(Area area)
    {
        var a = Vector2.Transform(area.Min, Transform);
        var b = Vector2.Transform(new Vector2(area.Right, area.Top), Transform);
        var min = Vector2.Min(a, b);
        var max = Vector2.Max(a, b);
        var mask = new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        if (masks.TryPeek(out var outer))
            mask = mask.Intersect(outer);
        masks.Push(mask);
        Cut();
    }

    public override void PopMask()
    {
        masks.Pop();
        Cut();
    }

    TexturePart PlaceOf(Image? image) => image switch
    {
        null => textures.White,
        CameraImage camera => new TexturePart(isPreparing ? targets.Get(camera).Texture : targets.Show(camera), 0, 0, 1, 1),
        _ => textures.Get(image, ScaleFor(image)),
    };

    /// <summary>Pixels for a unit of the picture as it shows. One that is stretched over the whole screen need not be perfectly sharp.</summary>
    float ScaleFor(Image image)
    {
        var natural = PixelsPerUnit;
        return image.IsScalable && Enlargement != 1
            ? Math.Min(natural * Enlargement, Math.Max(natural, LargestSide / Math.Max(image.Width, image.Height)))
            : natural;
    }

    void Cut()
    {
        if (isPreparing)
            return;
        Rlgl.DrawRenderBatchActive();
        if (!masks.TryPeek(out var mask))
        {
            Rlgl.DisableScissorTest();
            return;
        }
        Rlgl.EnableScissorTest();
        var (left, low) = ((int)MathF.Floor(mask.X), (int)MathF.Floor(mask.Y));
        var top = Math.Min(height, (int)MathF.Ceiling(mask.Top));
        Rlgl.Scissor(left, isTurned ? height - top : low, (int)MathF.Ceiling(mask.Right) - left, top - low);
    }

    /// <summary>False for what cannot be seen, or not yet.</summary>
    bool TryBegin(Image? image, Rgba tint, out TexturePart place)
    {
        place = default;
        if (isForeseeing)
        {
            if (tint.A * Opacity > 0 && image is not (null or CameraImage))
                textures.Foresee(image, ScaleFor(image));
            return false;
        }
        if (tint.A * Opacity <= 0 || (place = PlaceOf(image)).Texture == 0 || isPreparing)
            return false;
        Rlgl.SetTexture(place.Texture);
        Rlgl.Begin(Quads);
        CornerColor.Set(tint, Opacity, Adds);
        Note(tint.R + (tint.G * 3), tint.B + (tint.A * Opacity * 3));
        return true;
    }

    void Corner(float u, float v, float x, float y)
    {
        var at = Vector2.Transform(new Vector2(x, y), Transform);
        Rlgl.TexCoord2f(u, v);
        Rlgl.Vertex2f(at.X, at.Y);
        Note(at.X, at.Y);
    }

    void Note(float a, float b)
    {
        if (!IsAmbient)
            look = (look ^ BitConverter.SingleToUInt32Bits(a) ^ ((ulong)BitConverter.SingleToUInt32Bits(b) << 32)) * 0x9E3779B97F4A7C15;
    }
}
