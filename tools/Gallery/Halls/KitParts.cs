namespace Brinewake.Gallery.Halls;

/// <summary>What screens are made of, and the way to all of them.</summary>
public sealed class KitParts : EmptyHall
{
    public void Catalogue() => Show(new Catalogue());
    public void Parts() => Show(new KitPage());
    public void Lists() => Show(new KitLists());
    public void Carousel() => Show(new KitCarousel());
    public void Displays() => Show(new DisplayPage());
    public void Emojis() => Show(new EmojiPage());

    public void Explanation()
    {
        var row = Kit.Row(Kit.Card(Wall, 360), name: "Medals");
        Kit.Sign(row, Icon.Medal, Look.Gold);
        Kit.Subtitle(row, text: "3 medals");
        Kit.Bubble(Wall, "Won this year", new(0, 60), static bubble =>
        {
            foreach (var (icon, text) in new[] { (Icon.Trophy, "2 × Championship"), (Icon.Clock, "1 × Weekly competition") })
            {
                var line = Kit.Row(bubble);
                Kit.Sign(line, icon, Look.Gold, 22);
                Kit.Note(line, text: text);
            }
        });
    }

    static void Show(Component page) => Kit.Box(Wall, page.GetType().Name).Add(page);
}
