namespace Brinewake.Gallery.Halls;

/// <summary>What screens are made of, and the way to all of them.</summary>
public sealed class KitParts : EmptyHall
{
    public void Catalogue() => Show(new Catalogue());
    public void Parts() => Show(new KitPage());
    public void Carousel() => Show(new KitCarousel());

    static void Show(Component page) => Kit.Box(Wall, page.GetType().Name).Add(page);
}
