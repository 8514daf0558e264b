/*
 * Turns a recipe into painted shapes. Paint splits the recipe into words, takes the first as a
 * face colour if EmojiColors knows it, and has StepsOf read the other words from EmojiParts as
 * Step objects with their paths ready. Fit then sets the canvas scale for the whole run of the
 * movement, after which come the steps behind the face, the face itself and the steps before it.
 * EmojiMoves supplies the matrices for both measuring and painting, so the two agree.
 */
using System.Globalization;
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>Paints an emoji from its recipe, on a field of 100 by 100, at a moment of its movement between 0 and 1.</summary>
static class EmojiPainter
{
    /// <summary>
    /// EmojiMotion turns time into an index from 0 to 11 with this number, and Fit measures the
    /// same count of steps; a change alters how smooth the movement is and how much work Fit does.
    /// </summary>
    public const int Moments = 12;
    const float Middle = 50;
    const float Radius = 44;
    /// <summary>
    /// Maps x to 100 - x and leaves y alone, so an eye drawn at 34 gets its twin at 66.
    /// </summary>
    static readonly SKMatrix mirror = new(-1, 0, 2 * Middle, 0, 1, 0, 0, 0, 1);

    /// <summary>
    /// Words must be parted by single blanks, as an empty word is looked up as a part and throws.
    /// The canvas keeps the fitted scale and the movement of the whole after the return, since no
    /// Save surrounds them.
    /// </summary>
    public static void Paint(SKCanvas canvas, string recipe, float moment)
    {
        // "gold~nod" becomes the name "gold" with the move "nod"; a word without "~" gets null,
        // which means no movement.
        var words = recipe.Split(' ').Select(static word => word.Split('~'))
            .Select(static word => (Name: word[0], Move: word.ElementAtOrDefault(1))).ToArray();
        var face = EmojiColors.Faces.GetValueOrDefault(words[0].Name);
        // The array matters: the steps are gone through several times and own paths that are
        // disposed at the end, while a lazy sequence would read new paths on each pass.
        var steps = (face is null ? words : words[1..]).SelectMany(static word => StepsOf(word.Name, word.Move)).ToArray();
        // In a sign the first word is a part, and its move already went to its steps; using it
        // here as well would apply it twice.
        var faceMove = face is null ? null : words[0].Move;
        // Must come before the movement of the whole: later canvas transforms act on the shapes
        // first, so the fitting has to be the outermost one.
        Fit(canvas, steps, face is not null, faceMove);
        canvas.Concat(EmojiMoves.At(faceMove, moment, new(Middle, Middle)));
        foreach (var step in steps.Where(static step => step.IsBehind))
            step.Paint(canvas, moment);
        if (face is not null)
            PaintFace(canvas, face);
        foreach (var step in steps.Where(static step => !step.IsBehind))
            step.Paint(canvas, moment);
        foreach (var step in steps)
            step.Path.Dispose();
    }

    /// <summary>Makes all that ever shows as large as the field allows, so that nothing is cut off while it moves.</summary>
    static void Fit(SKCanvas canvas, Step[] steps, bool hasFace, string? faceMove)
    {
        // Gathers the room over all moments, not just the one being painted, so that the scale
        // stays the same from one picture to the next and the emoji does not swell or jump.
        var all = SKRect.Empty;
        for (var i = 0; i < Moments; i++)
        {
            var moment = i / (float)Moments;
            var room = hasFace ? SKRect.Create(Middle - Radius, Middle - Radius, 2 * Radius, 2 * Radius) : SKRect.Empty;
            foreach (var step in steps)
                room = Join(room, step.RoomAt(moment));
            // What turns around the middle keeps the room of the round face: its corners are empty.
            all = Join(all, faceMove is "tilt" or "roll" ? room : EmojiMoves.At(faceMove, moment, new(Middle, Middle)).MapRect(room));
        }
        all.Inflate(2, 2);
        var side = Math.Max(all.Width, all.Height);
        // Points are shifted first and scaled afterwards. A bare face spans 6 to 94, or 4 to 96
        // with the margin, so side is 92 and the shift is 46 - 50 = -4: 4 lands on 0 and 96 on
        // 100. The shorter direction is centred.
        canvas.Scale(100 / side);
        canvas.Translate((side / 2) - all.MidX, (side / 2) - all.MidY);
    }

    /// <summary>
    /// A plain union with the empty rectangle would pull in the corner at 0, 0: a face from 6 to 94
    /// would then count as 0 to 94.
    /// </summary>
    static SKRect Join(SKRect one, SKRect other) => one.IsEmpty ? other : SKRect.Union(one, other);

    static void PaintFace(SKCanvas canvas, EmojiColors.Face face)
    {
        using var skin = new SKPaint { IsAntialias = true };
        skin.Shader = SKShader.CreateRadialGradient(
            new SKPoint(Middle - 12, Middle - 18), Radius * 1.5f, [face.Light, face.Plain, face.Shade], [0, 0.55f, 1], SKShaderTileMode.Clamp);
        canvas.DrawCircle(Middle, Middle, Radius, skin);
        using var rim = Brushes.Plain(face.Shade).AsLine(2);
        canvas.DrawCircle(Middle, Middle, Radius - 1, rim);
    }

    /// <summary>
    /// Gives the steps of one part a common pivot, the middle of their joint bounds, so that they
    /// move as one piece. Mirrored copies are left out of those bounds: for "dots" the pivot is 34,
    /// 42, the middle of the left eye, and the mirror carries it over to the right one.
    /// </summary>
    static IEnumerable<Step> StepsOf(string part, string? move)
    {
        // Read into an array because the steps are used twice, for the bounds and for the copies;
        // the copies made by "with" share the same Path.
        var steps = EmojiParts.All[part].Split("; ").Select(static text => new Step(text)).ToArray();
        var room = steps.Aggregate(SKRect.Empty, static (room, step) => Join(room, step.Path.TightBounds));
        return steps.Select(step => step with { Move = move, Pivot = new(room.MidX, room.MidY) });
    }

    sealed record Step
    {
        readonly SKColor color;
        readonly float width;
        readonly bool isMirrored;

        /// <summary>
        /// For "=ink.6.5 M24 46Q34 30 44 46" the marks are "=", the colour is "ink", the width is
        /// 6.5 and the rest is the path. Splitting at the first dot only is what keeps the decimals
        /// of the width.
        /// </summary>
        public Step(string text)
        {
            var marks = text[..text.IndexOfAny([.. "abcdefghijklmnopqrstuvwxyz"])];
            (isMirrored, IsBehind) = (marks.Contains('='), marks.Contains('_'));
            var blank = text.IndexOf(' ', StringComparison.Ordinal);
            var paint = text[marks.Length..blank].Split('.', 2);
            color = EmojiColors.All[paint[0]];
            // A width of 0 stands for a filled shape, for which Paint makes no line.
            width = paint.Length > 1 ? Number(paint[1]) : 0;
            Path = PathOf(text[(blank + 1)..]);
        }

        /// <summary>
        /// Belongs to the step until EmojiPainter.Paint disposes it after the last drawing.
        /// </summary>
        public SKPath Path { get; }
        public bool IsBehind { get; }
        public string? Move { get; init; }
        public SKPoint Pivot { get; init; }

        /// <summary>
        /// Widens the outline by half the line on each side, then moves it, then mirrors it, in the
        /// same order in which Paint applies them; otherwise the fit would be wrong for moving
        /// pairs.
        /// </summary>
        public SKRect RoomAt(float moment)
        {
            var room = Path.TightBounds;
            room.Inflate(width / 2, width / 2);
            room = EmojiMoves.At(Move, moment, Pivot).MapRect(room);
            return isMirrored ? SKRect.Union(room, mirror.MapRect(room)) : room;
        }

        public void Paint(SKCanvas canvas, float moment)
        {
            using var brush = Brushes.Plain(color);
            if (width > 0)
                brush.AsLine(width);
            PaintOnce();
            if (isMirrored)
                PaintOnce(mirror);

            // The mirror goes on before the movement, so a shape is moved first and flipped
            // afterwards: with "shake" the two halves swing in opposite directions. Save and
            // Restore keep one half's transforms from the next.
            void PaintOnce(SKMatrix? side = null)
            {
                canvas.Save();
                if (side is { } place)
                    canvas.Concat(place);
                canvas.Concat(EmojiMoves.At(Move, moment, Pivot));
                canvas.DrawPath(Path, brush);
                canvas.Restore();
            }
        }

        /// <summary>
        /// An oval "o 34 42 6 8" becomes the box from 28 to 40 and from 34 to 50. Text that starts
        /// with neither sign is read as SVG path data.
        /// </summary>
        static SKPath PathOf(string text)
        {
            if (text[0] is not ('o' or '*'))
                return SKPath.ParseSvgPathData(text);
            var at = text[2..].Split(' ').Select(Number).ToArray();
            if (text[0] == '*')
                return Outlines.Star(at[0], at[1], at[2], 0.5f);
            using var oval = new SKPathBuilder();
            oval.AddOval(new SKRect(at[0] - at[2], at[1] - at[3], at[0] + at[2], at[1] + at[3]));
            return oval.Detach();
        }

        /// <summary>
        /// The invariant culture makes "6.5" read alike on machines whose own decimal sign is a
        /// comma.
        /// </summary>
        static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
    }
}
