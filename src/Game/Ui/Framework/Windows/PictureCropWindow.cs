using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose a square of a picture. He moves and enlarges the picture behind a window that shows what he will get.</summary>
public sealed class PictureCropWindow : Window<PictureCropWindow, PictureCropWindow.Question>
{
    const float Side = 240;
    const float MostZoom = 6;
    const float WheelStep = 400;
    Picture picture = null!;
    Slider zoom = null!;

    /// <summary>The middle of the square, in pixels from the lower left.</summary>
    Vector2 middle;

    /// <summary>The callback gets the square, with no more pixels on a side than these.</summary>
    public static void ShowWindow(Bitmap picture, int mostPixels, Action<Bitmap> chosen) =>
        Open(new Question(picture, mostPixels, chosen), WindowPriority.Alert);

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.08f, 0.3f), new(0.92f, 0.7f)));
        Kit.Headline(body, "Windows/Choose a part", align: TextAlign.Center);
        var row = Kit.Box(body, "Stage", height: Side);
        var view = Kit.Box(row, "View");
        view.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(Side));
        view.Add(new Mask());
        view.Add(new Picture { Tint = Look.Dim, TakesTouches = true });
        picture = Kit.Picture(view, null, name: "Chosen");
        var hand = view.Add(new PanArea());
        hand.Moved += way => Show(middle - (way * PixelsEachUnit));
        hand.Scrolled += pixels =>
        {
            zoom.Value += pixels / WheelStep;
            Show(middle);
        };
        zoom = Kit.Slider(body, 1, 1, MostZoom, moved: _ => Show(middle), name: "Zoom");
        BuildButtons(body, count: 1);
    }

    protected override void Fill(Question request)
    {
        picture.Image = new PixelImage(request.Picture);
        zoom.Value = 1;
        Show(Size / 2);
        SetBottomButtons([new(Texts.Of("Windows/OK"), () => request.Chosen(Cut(request)))]);
    }

    Vector2 Size => new(Asked.Picture.Width, Asked.Picture.Height);
    float SquareSide => Math.Min(Size.X, Size.Y) / zoom.Value;
    float PixelsEachUnit => SquareSide / Side;

    void Show(Vector2 wanted)
    {
        var edge = new Vector2(SquareSide / 2);
        middle = Vector2.Clamp(wanted, edge, Size - edge);
        picture.Owner.Element!.Place(
            new(0.5f), new(0.5f), new(0.5f), ((Size / 2) - middle) / PixelsEachUnit, Size / PixelsEachUnit);
    }

    Bitmap Cut(Question request)
    {
        var half = SquareSide / 2;
        return request.Picture.CropSquare(
            (int)MathF.Round(middle.X - half), (int)MathF.Round(request.Picture.Height - middle.Y - half), (int)MathF.Round(SquareSide),
            request.MostPixels);
    }

    public sealed record Question(Bitmap Picture, int MostPixels, Action<Bitmap> Chosen)
    {
        public override string ToString() => $"{Picture.Width} x {Picture.Height}";
    }
}
