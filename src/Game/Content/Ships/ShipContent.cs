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
}
