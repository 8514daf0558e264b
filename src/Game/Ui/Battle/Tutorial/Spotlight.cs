/*
 * Paints a tint over its area and leaves holes for the lit places. Paint cuts the area into
 * columns at each left and right edge, fills each column from the bottom up between the places,
 * then frames every place.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Darkens the screen but for the places that count now. Touches go through it.</summary>
sealed class Spotlight : Visual
{
    /// <summary>The lit places.</summary>
    public List<Area> Lit { get; } = [];

    protected override void Paint(Painter painter, Area area)
    {
        if (Tint.A <= 0)
            return;
        // A place from 20 to 40 in an area from 0 to 100 gives columns 0, 20, 40 and 100, of which
        // only the middle one has a hole.
        float[] columns = [area.X, .. Lit.SelectMany(static place => new[] { place.X, place.Right }).Order(), area.Right];
        for (var i = 0; i + 1 < columns.Length; i++)
        {
            var (left, bottom) = (columns[i], area.Y);
            var width = columns[i + 1] - left;
            foreach (var place in Lit.Where(place => place.X <= left && place.Right > left).OrderBy(static place => place.Y))
            {
                Fill(place.Y);
                // Max keeps the bottom from sinking back where places overlap.
                bottom = MathF.Max(bottom, place.Top);
            }
            Fill(area.Top);

            void Fill(float top)
            {
                if (width > 0 && top > bottom)
                    painter.Fill(new Area(left, bottom, width, top - bottom), Tint);
            }
        }
        foreach (var place in Lit)
            painter.Sliced(TutorialImages.Edge, place, Tint);
    }
}
