using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A patch of paint, cut out of a painted deck.</summary>
public sealed class PaintJobIcon : Component
{
    const int SmallSide = 96;
    const int LargeSide = 256;

    /// <summary>How much of a ship it shows, in cells.</summary>
    const float Extent = 0.8f;
    readonly Picture patch = new() { Tint = Rgba.White, Mode = PictureMode.Covering };
    readonly Plate frame = new() { Image = Plates.CardFrame, Tint = Look.Steel };
    readonly Plate choice = new() { Image = Plates.CardFrame, Tint = Rgba.Clear };
    SceneObject? check;
    bool isWorn;

    /// <summary>A paint that nobody knows is none.</summary>
    public void Init(PaintJobCode paint, bool isLarge = false)
    {
        var side = isLarge ? LargeSide : SmallSide;
        patch.Image = Coat.Of(paint) is { } coat
            ? Host.Current.Assets.GetOrMake<Image>($"paint{paint}, {side}", () => new BakedImage(side, side, () => Cut(coat, side)))
            : null;
    }

    /// <summary>The ship in its nation's own paint.</summary>
    public void Init(Blueprint ship) => ship.LoadPerspectiveSprite(image => patch.Image = image);

    /// <summary>Marks what the ship wears.</summary>
    public void Choose(bool worn) => Choose(worn, worn);

    /// <summary>Marks what the player looks at, and what the ship wears.</summary>
    public void Choose(bool isChosen, bool worn)
    {
        isWorn = worn;
        (frame.Tint, choice.Tint) = isChosen ? (Look.Action, Look.Action) : (Look.Steel, Rgba.Clear);
        check?.Active = worn;
    }

    protected override void Created()
    {
        Kit.Box(Owner, "Paint").Add(patch).Owner.Element!.Fill(2, 2, 2, 2);
        Owner.Add(frame);
        Kit.Box(Owner, "Choice").Add(choice).Owner.Element!.Fill(-3, -3, -3, -3);
        check = Kit.Box(Owner, "Worn");
        // News stands in the upper corner.
        check.Element!.Place(Vector2.UnitX, Vector2.UnitX, Vector2.UnitX, new Vector2(-6, 6), new Vector2(26));
        check.Add(new Picture { Image = Plates.Disc, Tint = Look.Go });
        Kit.Sign(check, Icon.Check, Look.Text, 18);
        check.Active = isWorn;
    }

    static Bitmap Cut(Coat coat, int side)
    {
        var bitmap = new Bitmap(side, side);
        for (var row = 0; row < side; row++)
        {
            for (var column = 0; column < side; column++)
            {
                var at = (new Vector2(column, row) / side - new Vector2(0.5f)) * Extent;
                var color = Vector3.Clamp(coat.Pattern(at.X, at.Y), Vector3.Zero, Vector3.One) * 255;
                var pixel = bitmap.Pixels.Slice(((row * side) + column) * 4, 4);
                (pixel[0], pixel[1], pixel[2], pixel[3]) = ((byte)color.X, (byte)color.Y, (byte)color.Z, 255);
            }
        }
        return bitmap;
    }
}
