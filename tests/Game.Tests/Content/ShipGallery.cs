using System.Numerics;

namespace Quarvel.Corvane.Tests.Content;

/// <summary>
/// A page that shows every design as it lies on a board: a column for each fleet, a row for each kind of ship, below them the special ones.
/// </summary>
sealed class ShipGallery : Component
{
    const float Height = 29.4f;
    const float Width = 30.4f;
    const float ColumnWidth = 2.15f;

    protected override void Created()
    {
        var camera = new SceneObject("Camera", Owner) { Pose = { Position = new Vector3(0, 0, -20) } };
        camera.Add(new Camera { IsOrthographic = true, OrthographicSize = Height / 2, ClearColor = Rgba.Parse("#12324C"), Far = 40 });
        foreach (var (place, ship) in SpecialShip.All.Index())
            Show(ship.Design, ((place + 2) * ColumnWidth * 1.5f) - (Width / 2), 5.3f - (Height / 2));
        foreach (var fleet in Enum.GetValues<FleetType>())
        {
            var x = ((int)fleet * ColumnWidth) - (Width / 2) + 0.7f;
            var y = (Height / 2) - 0.3f;
            foreach (var unit in Enum.GetValues<UnitType>())
            {
                var cells = ShipPictures.CellsOf(unit);
                if (unit != UnitType.SeaFortress || fleet == FleetType.Neutral)
                    Show(new(unit, fleet), x, y);
                y -= cells.Height + 0.3f;
            }
        }
    }

    void Show(ShipDesign design, float x, float top) => Host.Current.Assets.Load<ObjectTemplate>("gridmodel" + design.Name)!.Make(Owner).Pose.Position =
        new Vector3(x, top - ShipPictures.CellsOf(design.Unit).Top, 0);
}
