using SkiaSharp;

namespace Quarvel.Corvane.Interface;

/// <summary>A shell for each shot of the turn; the spent ones are empty.</summary>
public sealed class AmmoDisplay : Component
{
    const int MostShells = 10;
    static readonly Rgba spent = Look.Line.WithAlpha(0.9f);
    readonly List<Picture> listBullets = [];
    Label textCount = null!;

    static Image Shell(bool isFull) => Host.Current.Assets.GetOrMake<Image>(isFull ? "Look/Shell" : "Look/ShellSpent", () => new DrawnImage(12, 30, canvas =>
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White, Style = isFull ? SKPaintStyle.Fill : SKPaintStyle.Stroke, StrokeWidth = 1.2f,
        };
        using var shape = SKPath.ParseSvgPathData("M1.5 29V12Q2 4 6 1Q10 4 10.5 12V29Z");
        canvas.DrawPath(shape, paint);
    }));

    /// <summary>Where there is little room the shells alone tell.</summary>
    public required bool HasFigures { get; init; }

    public void SetAmmo(int currentAmmo, int maxAmmo)
    {
        for (var i = 0; i < listBullets.Count; i++)
        {
            listBullets[i].Owner.Active = i < maxAmmo;
            listBullets[i].Image = Shell(i < currentAmmo);
            listBullets[i].Tint = i < currentAmmo ? Look.Action : spent;
        }
        textCount.Text = Texts.Of("{count} of {max}", ("count", Math.Max(0, currentAmmo)), ("max", Math.Max(0, maxAmmo)));
    }

    protected override void Created()
    {
        Kit.Caption(Owner, "Shots left", align: TextAlign.Center);
        var shells = Kit.Row(Owner, "Shells", 28, 4);
        shells.Get<Row>()!.Align = new(0.5f);
        for (var i = 0; i < MostShells; i++)
            listBullets.Add(Kit.Picture(shells, Shell(true), 9, 26, "Shell"));
        textCount = Kit.Note(Owner, text: "", align: TextAlign.Center, name: "Count");
        textCount.Wraps = false;
        textCount.Owner.Active = HasFigures;
    }
}
