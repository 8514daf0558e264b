/*
 * Checks that adornments have names and prices, and draws them on one page that is compared with a
 * stored picture. Hang adds one grid per group to a shared column, so the order of its calls is
 * the order on the page.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Content;

/// <summary>How adornments look: each must be known from the others at the size at which plates show it.</summary>
public sealed class AdornmentTests : GameTest
{
    const float Portrait = 56;

    /// <summary>As on a small window.</summary>
    const float PixelsPerUnit = 1.2f;
    static readonly Vector2 page = new(1500, 1140);

    public AdornmentTests() : base((int)page.X, (int)page.Y) { }

    /// <summary>One without a text would show its English name in every language.</summary>
    [Fact]
    public void All_adornments_have_a_name_to_translate() => Assert.DoesNotContain(
        AdornmentList.BuiltIn.Adornments, static design => Localization.Current.Find($"Adornments/{design.Name}") is null);

    [Fact]
    public void All_adornments_can_be_told_apart()
    {
        var wall = Kit.Column(Interface, spacing: 14);
        // 1500 x 1140 pixels at 1.2 per unit give 1250 x 950 units.
        var shown = page / PixelsPerUnit;
        wall.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, shown - new Vector2(30));
        // Scales the wall so that 950 units fill the height of the interface.
        wall.Pose.Scale = new Vector3(Interface.Element!.Height / shown.Y);
        Hang(FrameIndex.Instance.All.Concat(OuterFrameIndex.Instance.All), new(109, 100), new(2 * Portrait));
        Hang(NamePlateIndex.Instance.All, new(PlayerPlate.Width, PlayerPlate.Height), new(PlayerPlate.Width, PlayerPlate.Height));
        Hang(EmblemIndex.Instance.All, new(44), new(40));
        Step(2);
        MatchesPicture("adornments");

        void Hang(IEnumerable<DecorationData> adornments, Vector2 cell, Vector2 size)
        {
            var group = Kit.Box(wall);
            // As many columns as fit: for frames (1250 - 22) / (109 + 8) is 10.49, cut to 10; for
            // emblems 1228 / 52 gives 23.
            group.Add(new GridLayout { CellSize = cell, Spacing = new Vector2(8), Columns = (int)((shown.X - 22) / (cell.X + 8)) });
            foreach (var adornment in adornments)
            {
                Assert.True(adornment.Cost > 0, $"{adornment.LocalizedName} has no price.");
                // The place is made before loading, so a picture that arrives late still lands in
                // its own cell.
                var place = Kit.Box(group);
                adornment.LoadMainSprite(image => Kit.Picture(place, image, size.X, size.Y));
            }
        }
    }
}
