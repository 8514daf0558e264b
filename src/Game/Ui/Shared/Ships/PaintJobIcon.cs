using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A patch of paint, cut out of a painted deck.</summary>
public sealed class PaintJobIcon : Component
{
    const int Pixels = 96;

    /// <summary>How much of a ship it shows, in cells.</summary>
    const float Extent = 0.8f;
    Picture patch = null!;
    Plate frame = null!;
    Picture check = null!;

    /// <summary>A paint that nobody knows is none.</summary>
    public void Init(PaintJobCode paint) => patch.Image = Coat.Of(paint) is { } coat
        ? Host.Current.Assets.GetOrMake<Image>($"paint{paint}", () => new BakedImage(Pixels, Pixels, () => Cut(coat)))
        : null;

    /// <summary>Marks what the ship wears.</summary>
    public void Choose(bool isWorn)
    {
        frame.Tint = isWorn ? Look.Action : Look.Steel;
        check.Owner.Active = isWorn;
    }

    protected override void Created()
    {
        patch = Kit.Box(Owner, "Paint").Add(new Picture { Tint = Rgba.White });
        patch.Owner.Element!.Fill(2, 2, 2, 2);
        frame = Owner.Add(new Plate { Image = Plates.CardFrame, Tint = Look.Steel });
        check = Kit.Sign(Owner, Icon.Check, Look.Text, 24);
        check.Owner.Active = false;
    }

    static Bitmap Cut(Coat coat)
    {
        var bitmap = new Bitmap(Pixels, Pixels);
        for (var row = 0; row < Pixels; row++)
        {
            for (var column = 0; column < Pixels; column++)
            {
                var at = (new Vector2(column, row) / Pixels - new Vector2(0.5f)) * Extent;
                var color = Vector3.Clamp(coat.Pattern(at.X, at.Y), Vector3.Zero, Vector3.One) * 255;
                var pixel = bitmap.Pixels.Slice(((row * Pixels) + column) * 4, 4);
                (pixel[0], pixel[1], pixel[2], pixel[3]) = ((byte)color.X, (byte)color.Y, (byte)color.Z, 255);
            }
        }
        return bitmap;
    }
}
