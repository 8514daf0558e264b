namespace Quarvel.Corvane;

/// <summary>Registers the models and the pictures of every design under their keys. Each is made when it is first asked for.</summary>
public static class ShipContent
{
    public static void Register(Assets assets)
    {
        foreach (var design in ShipDesign.All)
        {
            var name = design.Name;
            assets.Register($"gridmodel{name}", () => ShipTemplates.ForBoard(design, $"gridmodel{name}"));
            assets.Register($"model{name}", () => ShipTemplates.Full(design, $"model{name}"));
            assets.Register($"sprite{name}", () => ShipPictures.Top(ShipArchive.Current, design));
            assets.Register($"persp{name}", () => ShipPictures.Perspective(ShipArchive.Current, design));
            assets.Register($"silSide{name}", () => ShipPictures.SideSilhouette(ShipArchive.Current, design));
            assets.Register($"silTop{name}", () => ShipPictures.TopSilhouette(ShipArchive.Current, design));
        }
    }

    /// <summary>From above, as the ship lies on the board in its paint.</summary>
    public static Image Top(ShipDesign design) => Find("sprite", design, ShipPictures.Top);

    /// <summary>From the side, as the ship stands on a shelf in its paint.</summary>
    public static Image Perspective(ShipDesign design) => Find("persp", design, ShipPictures.Perspective);

    /// <summary>There are thousands of painted ships, so that none is registered.</summary>
    static Image Find(string view, ShipDesign design, Func<ShipArchive, ShipDesign, Image> draw)
    {
        var (assets, key) = (Host.Current.Assets, view + design.Name);
        return assets.Has<Image>(key) ? assets.Load<Image>(key)! : assets.GetOrMake(key, () => draw(ShipArchive.Current, design));
    }
}
