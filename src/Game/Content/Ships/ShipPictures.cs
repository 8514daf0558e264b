using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>Draws the flat pictures of a ship from its model.</summary>
public static class ShipPictures
{
    const float CellPixels = 96;
    const int CardWidth = 640;
    const int CardHeight = CardWidth / 2;
    const int SilhouetteWidth = 256;
    const int SilhouetteHeight = 72;

    /// <summary>From above with the bow up, a unit for each cell, as it lies on the board.</summary>
    public static Image Top(ShipArchive ships, ShipDesign design)
    {
        var cells = CellsOf(design.Unit);
        return new BakedImage(cells.Width, cells.Height, () =>
        {
            using var photograph = new Photograph(
                (int)(cells.Width * CellPixels), (int)(cells.Height * CellPixels), CellPixels,
                Matrix4x4.CreateTranslation(-cells.Center.X, -cells.Center.Y, 0));
            return Expose(photograph, ships.Get(design)).Develop();
        });
    }

    /// <summary>From the side and above, bow to the right, as a model stands on a shelf.</summary>
    public static Image Perspective(ShipArchive ships, ShipDesign design) => new BakedImage(CardWidth, CardHeight, () =>
    {
        using var photograph = Expose(ShipStand.OnShelf(design.Unit, CardWidth).Photograph(), ships.Get(design));
        return photograph.Develop();
    });

    /// <summary>A ship that is being built: from the keel up it is there, the rest is still a drawing.</summary>
    public static Image Drawing(ShipArchive ships, ShipDesign design, float built, ShipStand stand) => new BakedImage(stand.Width, stand.Height, () =>
    {
        using var photograph = Expose(stand.Photograph(), ships.Get(design));
        // The deck is done from astern, so that it does not come all at once.
        return photograph.DevelopDrawing(growth: new Vector3(0, 0.012f, -1), built);
    });

    /// <summary>The outline from starboard, bow to the right.</summary>
    public static Image SideSilhouette(ShipArchive ships, ShipDesign design) =>
        Silhouette(ships, design, new Vector2(0, -0.28f), Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateRotationX(MathF.PI / 2));

    /// <summary>The outline from above, bow to the right.</summary>
    public static Image TopSilhouette(ShipArchive ships, ShipDesign design) =>
        Silhouette(ships, design, default, Matrix4x4.CreateRotationZ(-MathF.PI / 2));

    /// <summary>The cells' extent on the board, around the anchor.</summary>
    public static Area CellsOf(UnitType unit) => unit switch
    {
        UnitType.Battleship => new Area(-0.5f, -2.5f, 1, 5),
        UnitType.Carrier => new Area(-0.5f, -2.5f, 2, 4),
        UnitType.Cruiser => new Area(-0.5f, -1.5f, 1, 4),
        UnitType.Submarine => new Area(-0.5f, -1.5f, 2, 3),
        UnitType.Destroyer => new Area(-0.5f, -1.5f, 1, 3),
        UnitType.PatrolBoat => new Area(-0.5f, -0.5f, 1, 2),
        _ => new Area(-0.5f, -0.5f, 1, 1),
    };

    static Image Silhouette(ShipArchive ships, ShipDesign design, Vector2 shift, Matrix4x4 turn) =>
        new BakedImage(SilhouetteWidth, SilhouetteHeight, () =>
        {
            var cells = CellsOf(design.Unit);
            var view = Matrix4x4.CreateTranslation(-cells.Center.X, -cells.Center.Y, 0) * turn * Matrix4x4.CreateTranslation(new Vector3(shift, 0));
            using var photograph = new Photograph(SilhouetteWidth, SilhouetteHeight, SilhouetteWidth / FrameLength(design.Unit), view);
            return Expose(photograph, ships.Get(design)).DevelopSilhouette(Rgba.White);
        });

    /// <summary>Small ships look smaller than large ones in the same frame, but not as small as they are.</summary>
    public static float FrameLength(UnitType unit) => 2.4f + (CellsOf(unit).Height * 0.55f);

    static Photograph Expose(Photograph photograph, ShipModel ship)
    {
        foreach (var (mesh, pose) in ship.Pieces)
            photograph.Add(mesh, pose, ship.Coat is { } coat && mesh == ship.Body ? place => coat.ColorAt(place, ship.Sheet) : null);
        return photograph;
    }
}
