using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine.Tests;

public sealed class InterfacePictureTests : SceneTest
{
    readonly SceneObject left;
    readonly SceneObject right;

    public InterfacePictureTests() : base(1280, 720)
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
        canvas.Add(new Picture { Tint = Rgba.Parse("#0E2A45") });
        (left, right) = (Half(0), Half(0.5f));

        SceneObject Half(float from)
        {
            var half = new SceneObject("Half", canvas);
            half.Add(new Element()).Fill(20, 20, 20, 20);
            (half.Element!.AnchorMin, half.Element.AnchorMax) = (new Vector2(from, 0), new Vector2(from + 0.5f, 1));
            half.Add(new Column { Spacing = 6 });
            return half;
        }
    }

    static Label Write(SceneObject parent, string text, Font font = Font.Regular, float size = 20)
    {
        var holder = new SceneObject("Text", parent);
        holder.Add(new Element());
        return holder.Add(new Label { Text = text, Style = new TextStyle(font, size) });
    }

    [Fact]
    public void Every_kind_of_text_can_be_read()
    {
        Host.Assets.Register<Image>("Flag", static () => new DrawnImage(30, 20, static canvas =>
        {
            canvas.Clear(SKColors.White);
            using var red = new SKPaint { Color = SKColors.Crimson };
            canvas.DrawRect(10, 0, 10, 20, red);
        }));
        foreach (var font in Enum.GetValues<Font>())
            Write(left, $"{font}: AVATAR To Vy 12:47", font, 24);
        Write(right, "<b>Bold</b>, <i>italic</i>, <color=#D4AF37>gold</color>, <size=30>large</size> and <image=Flag> a flag; [url=x]a link[/url].");
        Write(right, "Captain of the <b>Queen Charlotte</b>, who never lost a ship on the seven seas, <b>breaks</b>, as all long texts do.");
        Write(right, "مرحبا بالقبطان Ida <color=#D4AF37>500</color> <image=Flag>");
        Write(right, "שלום, Καλημέρα, Доброе утро, Ważne, Çok güzel", Font.CondensedBold);
        Write(right, "An outline and a shadow", Font.CondensedExtraBold, 32).Outline = Rgba.Parse("#E8760C");
        var capitals = Write(right, "Capital i has no dot");
        capitals.Style = capitals.Style with { Capitals = true };
        Write(right, "An outline and a shadow", Font.CondensedExtraBold, 32).Shadow = Rgba.Black;
        Narrow("The <color=#D4AF37>battle</color> of the long names", TextOverflow.Ellipsis);
        Narrow("The battle of the long names", TextOverflow.Shrink);
        Step();
        MatchesPicture("texts");

        void Narrow(string text, TextOverflow overflow)
        {
            var holder = new SceneObject("Holder", right);
            holder.Add(new Element()).Height = 28;
            var label = Write(holder, text);
            (label.Wraps, label.Overflow) = (false, overflow);
            label.Owner.Element!.Place(Vector2.Zero, Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(200, 28));
        }
    }

    [Fact]
    public void Pictures_fill_fit_cover_and_are_cut_by_masks()
    {
        var ring = new DrawnImage(60, 40, static canvas =>
        {
            canvas.Clear(new SKColor(40, 90, 130));
            using var paint = new SKPaint { Color = SKColors.Gold, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 6 };
            canvas.DrawCircle(30, 20, 12, paint);
            canvas.DrawLine(0, 0, 60, 40, paint);
        })
        { Borders = new Vector4(10) };
        left.Get<Column>()!.Remove();
        left.Add(new GridLayout { Columns = 4, CellSize = new Vector2(110, 110), Spacing = new Vector2(10) });
        foreach (var mode in Enum.GetValues<PictureMode>())
            Cell(left).Add(new Picture { Image = ring, Mode = mode, Filled = 0.7f });
        var mask = Cell(left);
        mask.Add(new Mask());
        Cell(mask).Add(new Picture { Image = ring }).Owner.Element!.Position = new Vector2(50, 40);
        var turned = Cell(left);
        turned.Add(new Picture { Image = ring, Tint = Rgba.Parse("#7FD4E8") });
        (turned.Pose.Angles, turned.Pose.Scale) = (new Vector3(0, 0, 20), new Vector3(0.7f));
        var faint = Cell(left);
        faint.Add(new ElementGroup { Opacity = 0.4f });
        Cell(faint).Add(new Picture { Image = ring });
        Step();
        MatchesPicture("pictures");

        static SceneObject Cell(SceneObject parent)
        {
            var cell = new SceneObject("Cell", parent);
            cell.Add(new Element()).Size = new Vector2(110);
            return cell;
        }
    }
}
