namespace Quarvel.Corvane;

/// <summary>Changes the paint of a ship while it sails: its parts stay, and go on with what they do.</summary>
public sealed class Paintwork(ShipDesign design, Model3D aft, Model3D fore, IReadOnlyList<Model3D> parts, ShipShade? shade) : Component
{
    const float PixelsPerCell = 160;

    /// <summary>The archive forgets what nobody holds.</summary>
    ShipModel? prepared;

    public ShipDesign Design { get; private set; } = design;

    public void Prepare(PaintJobCode paint)
    {
        prepared = ShipArchive.Current.Get(Design.In(paint));
        ShipArchive.Current.GetHalves(prepared);
        if (shade is not null)
            shade.Expect(prepared);
        else
            SheetOf(prepared);
    }

    public void Wear(PaintJobCode paint)
    {
        if (Design.In(paint) is var design && design == Design)
            return;
        Design = design;
        var ship = ShipArchive.Current.Get(design);
        (aft.Mesh, fore.Mesh) = ShipArchive.Current.GetHalves(ship);
        for (var i = 0; i < parts.Count; i++)
            parts[i].Mesh = ship.Parts[i].Mesh;
        if (shade is not null)
            shade.Ship = ship;
        else
            aft.Material.Texture = SheetOf(ship);
    }

    /// <summary>The paint alone, fine enough for a ship that fills the screen.</summary>
    static Image? SheetOf(ShipModel ship)
    {
        if (ship.Coat is not { } coat)
            return null;
        var (width, height) = ((int)(ship.Sheet.Width * PixelsPerCell), (int)(ship.Sheet.Height * PixelsPerCell));
        return Host.Current.Assets.GetOrMake<Image>(
            $"Coat/{ship.Design.Name}", () => new BakedImage(width, height, () => coat.PaintSheet(width, height, ship.Sheet), isSlow: false));
    }
}
