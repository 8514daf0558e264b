using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Paints seafarers on a field of 100 × 100: few flat shapes with light from the upper left.</summary>
static class PortraitPainter
{
    public const float Field = 100;

    public static void Paint(SKCanvas canvas, Sitter sitter)
    {
        using var brush = new SKPaint { IsAntialias = true };
        PaintWater(canvas, sitter);
        if (sitter.IsWoman)
            Fill("M27 44Q25 18 50 16T73 44L77 82H23Z", Sitter.Lit(sitter.Hair, 0.85f));
        Fill("M6 104Q8 78 30 73L42 69H58L70 73Q92 78 94 104Z", Sitter.Color(sitter.Coat));
        Fill("M6 104Q8 78 30 73L42 69L50 104Z", Sitter.Lit(sitter.Coat, 1.18f));
        Fill("M42 58H58V72Q50 80 42 72Z", Sitter.Lit(sitter.Skin, 0.78f));
        Fill("M38 70L50 82L62 70L66 74L52 96H48L34 74Z", sitter.Coat > 0xC00000 ? Sitter.Color(0x16263F) : Sitter.Color(0xEDEFF2));
        Fill("M50 82L53 87L51.5 98H48.5L47 87Z", Sitter.Color(0x10161F));
        foreach (var (x, tilt) in new[] { (12f, 1), (88f, -1) })
        {
            Fill($"M{Text(x - 8)} 83Q{Text(x)} 76 {Text(x + 8)} {Text(81 - tilt)}L{Text(x + 8)} 88H{Text(x - 8)}Z", Sitter.Color(0xD4AF37));
            Fill($"M{Text(x - 8)} 88H{Text(x + 8)}V91H{Text(x - 8)}Z", Sitter.Color(0x9C7A1C));
        }
        PaintHead(sitter, Fill);
        PaintHat(sitter, Fill);

        void Fill(string path, SKColor color)
        {
            using var shape = SKPath.ParseSvgPathData(path);
            brush.Color = color;
            canvas.DrawPath(shape, brush);
        }
    }

    static void PaintWater(SKCanvas canvas, Sitter sitter)
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(38, 30), 92,
                [Sitter.Lit(sitter.Water, 1.35f), Sitter.Lit(sitter.Water, 0.75f), Sitter.Lit(sitter.Water, 0.35f)],
                [0, 0.5f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, Field, Field, paint);
    }

    static void PaintHead(Sitter sitter, Action<string, SKColor> fill)
    {
        var (skin, shade) = (Sitter.Color(sitter.Skin), Sitter.Lit(sitter.Skin, 0.82f));
        switch (sitter.Beast)
        {
            case 'c':
                fill("M28 38L27 14L44 26ZM72 38L73 14L56 26Z", shade);
                break;
            case 'd':
                fill("M30 30Q16 34 19 60Q27 62 31 46ZM70 30Q84 34 81 60Q73 62 69 46Z", shade);
                break;
            case 'e':
                fill("M32 30Q6 26 11 54Q20 70 32 58ZM68 30Q94 26 89 54Q80 70 68 58Z", shade);
                break;
            case null when !sitter.IsWoman:
                fill("M28 44Q23 44 25 51T31 57ZM72 44Q77 44 75 51T69 57Z", shade);
                break;
        }
        fill("M30 40Q30 22 50 22T70 40V50Q70 68 50 71Q30 68 30 50Z", skin);
        fill("M50 22Q70 22 70 40V50Q70 68 50 71Q62 58 60 42Z", shade);
        if (sitter.Beast is null && !sitter.IsMachine)
            fill(sitter.IsWoman ? "M30 46Q28 22 50 22T70 46Q66 34 54 31Q38 33 30 46Z" : "M29 46V36Q30 24 50 22T71 36V46L67 40H33Z", Sitter.Color(sitter.Hair));
        PaintBeard(sitter, fill);
        PaintFace(sitter, fill);
    }

    static void PaintBeard(Sitter sitter, Action<string, SKColor> fill)
    {
        var beard = Sitter.Lit(sitter.Hair, 1.08f);
        if (sitter.Beard is 2 or 3)
            fill(sitter.Beard == 3 ? "M30 46Q34 56 40 56H60Q66 56 70 46V56Q69 78 50 82Q31 78 30 56Z" : "M30 48Q35 56 41 57H59Q65 56 70 48V53Q68 70 50 73Q32 70 30 53Z", beard);
        if (sitter.Beard == 4)
            fill("M43 64Q50 61 57 64L54 76Q50 79 46 76Z", beard);
        if (sitter.Beard is 1 or 3)
            fill("M39 60Q44 54 50 57Q56 54 61 60Q55 62 50 60Q45 62 39 60Z", Sitter.Lit(sitter.Hair, 0.9f));
    }

    static void PaintFace(Sitter sitter, Action<string, SKColor> fill)
    {
        var dark = Sitter.Color(0x1A1D24);
        var eyes = sitter.IsMachine ? Sitter.Color(0x7FE8FF) : dark;
        fill("M38.5 46.5A2.6 2.6 0 1 0 43.7 46.5A2.6 2.6 0 1 0 38.5 46.5ZM56.3 46.5A2.6 2.6 0 1 0 61.5 46.5A2.6 2.6 0 1 0 56.3 46.5Z", eyes);
        var brow = sitter.Brow switch { 0 => "M36 42L45 40.5V42.5L36 44ZM64 42L55 40.5V42.5L64 44Z", 1 => "M36 41H45V43H36ZM55 41H64V43H55Z", _ => "M36 40L45 42V44L36 42ZM64 40L55 42V44L64 42Z" };
        if (!sitter.IsMachine)
            fill(brow, sitter.IsWoman || sitter.Beast is not null ? Sitter.Lit(sitter.Skin, 0.5f) : Sitter.Color(sitter.Hair));
        switch (sitter.Beast)
        {
            case 'e':
                fill("M45 48H55L56 70Q57 80 64 80V85Q50 87 49 72Z", Sitter.Lit(sitter.Skin, 0.9f));
                return;
            case 's':
                fill("M36 60L40 57L44 60L48 57L52 60L56 57L60 60L64 57V63H36Z", SKColors.White);
                return;
            case 'c' or 'd':
                fill("M40 58Q50 50 60 58Q58 68 50 68T40 58Z", Sitter.Lit(sitter.Skin, 1.3f));
                fill("M46 54H54L50 59Z", dark);
                return;
        }
        fill("M50 46L53 55H48Z", Sitter.Lit(sitter.Skin, 0.72f));
        if (sitter.IsMachine)
            fill("M41 61H59V63H41ZM41 65H59V66.5H41Z", Sitter.Color(0x33485A));
        else if (sitter.Beard is 0 or 4)
            fill(sitter.IsWoman ? "M44 61Q50 59 56 61Q50 66 44 61Z" : "M44 62Q50 64 57 61.5V63Q50 66 44 63.5Z", sitter.IsWoman ? Sitter.Color(0xB4423F) : Sitter.Lit(sitter.Skin, 0.5f));
    }

    static void PaintHat(Sitter sitter, Action<string, SKColor> fill)
    {
        var gold = Sitter.Color(0xD4AF37);
        switch (sitter.Hat)
        {
            case 1:
                fill("M28 34Q26 12 52 14Q82 14 78 28Q72 36 70 33Q50 26 30 35Z", Sitter.Lit(sitter.Coat > 0xC00000 ? 0x20364F : sitter.Coat, 1.3f));
                fill("M34 25A3.4 3.4 0 1 0 40.8 25A3.4 3.4 0 1 0 34 25Z", gold);
                break;
            case 2:
                fill("M29 36Q28 10 50 10T71 36Z", Sitter.Color(0x3C5468));
                fill("M27 31H73V39Q50 34 27 39Z", Sitter.Color(0x54748F));
                break;
            case 3:
                fill("M14 34Q30 32 34 18Q50 8 66 18Q70 32 86 34Q70 26 50 27T14 34Z", Sitter.Color(0x161C28));
                fill("M14 34Q30 29 50 29T86 34Q70 31 50 31.5T14 34Z", gold);
                break;
            case 4 when sitter.IsWoman || sitter.Beast is not null:
                break;
            default:
                fill("M20 27Q24 9 50 9T80 27Q66 31 50 30T20 27Z", Sitter.Color(0xF2F4F6));
                fill("M50 9Q76 9 80 27Q66 31 56 30Q66 20 50 9Z", Sitter.Color(0xCFD6DD));
                fill("M28 27Q50 32 72 27V36Q50 31 28 36Z", Sitter.Color(0x141C2A));
                fill("M27 36Q50 29 73 36Q72 42 50 38T27 36Z", Sitter.Color(0x0B1018));
                fill("M50 20L53 25L50 31L47 25Z", gold);
                break;
        }
    }

    static string Text(float number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
