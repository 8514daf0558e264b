/*
 * Makes a carousel of three cards, one for each mode, then ties the dots to the same view and sets
 * a title above and a bubble beside it.
 */
using System.Numerics;

namespace Brinewake.Gallery.Halls;

/// <summary>Pages that are turned with the finger, and what stands around them.</summary>
sealed class KitCarousel : Component
{
    protected override void Created()
    {
        Kit.Backdrop(Owner);
        var view = Kit.Pages(Owner, pageWidth: 470);
        // The margins keep the pages clear of their surroundings: the dots reach up to 20 + 54 =
        // 74 of the 90 below, the title down to 24 + 80 = 104 of the 110 above.
        view.Owner.Element!.Fill(bottom: 90, top: 110);
        // A mode is the name of its card, its headline and the end of its text key, as in
        // Windows/desc_ruleStreak, so a new one needs a text under that key.
        foreach (var mode in (string[])["Streak", "Salvo", "Chain"])
        {
            var page = Kit.Card(view.Content!.Owner, 440, height: 380, name: mode);
            Kit.Glow(page, Look.Foam.WithAlpha(0.25f), 420, 300);
            Kit.Space(page);
            Kit.Headline(page, mode, align: TextAlign.Center);
            Kit.Text(page, $"Windows/desc_rule{mode}", align: TextAlign.Center);
            Kit.PrimaryButton(page, text: "Play");
        }
        view.Show(2, glide: false);
        var dots = Kit.Dots(Owner, view);
        dots.Owner.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, 20), new(300, 54));
        var title = Kit.Display(Owner, text: "Victory").Owner.Element!;
        title.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -24), new(0, 80));
        Kit.Bubble(Owner.Parent!, "Hits in a row give the turn back to you. The first miss ends it.", new Vector2(0, 120));
    }
}
