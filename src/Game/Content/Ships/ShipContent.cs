namespace Quarvel.Corvane;

/// <summary>Registers the models and the pictures of every design under their keys. Each is made when it is first asked for.</summary>
public static class ShipContent
{
    public static void Register(Assets assets)
    {
        foreach (var unit in Enum.GetValues<UnitType>())
        {
            foreach (var fleet in unit == UnitType.SeaFortress ? [FleetType.Neutral] : Enum.GetValues<FleetType>())
            {
                var name = NameOf(unit, fleet);
                assets.Register($"gridmodel{name}", () => ShipTemplates.ForBoard(unit, fleet, $"gridmodel{name}"));
                assets.Register($"model{name}", () => ShipTemplates.Full(unit, fleet, $"model{name}"));
                assets.Register($"sprite{name}", () => ShipPictures.Top(ShipArchive.Current, unit, fleet));
                assets.Register($"persp{name}", () => ShipPictures.Perspective(ShipArchive.Current, unit, fleet));
                assets.Register($"silSide{name}", () => ShipPictures.SideSilhouette(ShipArchive.Current, unit, fleet));
                assets.Register($"silTop{name}", () => ShipPictures.TopSilhouette(ShipArchive.Current, unit, fleet));
            }
        }
    }

    /// <summary>The fleet's name with the kind's, as the keys carry them.</summary>
    public static string NameOf(UnitType unit, FleetType fleet) => $"{(unit == UnitType.SeaFortress ? FleetType.Neutral : fleet)}{unit}";
}
