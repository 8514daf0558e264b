using System.Numerics;

namespace Quarvel.Corvane.Tests.Content;

/// <summary>A page with a ship in each coat of paint, seen from the side and above.</summary>
sealed class PaintGallery : Component
{
    const int Columns = 8;
    const float Width = 32;
    const float Height = 16.5f;

    protected override void Created()
    {
        var camera = new SceneObject("Camera", Owner) { Pose = { Position = new Vector3(0, 0, -60) } };
        camera.Add(new Camera { IsOrthographic = true, OrthographicSize = Height / 2, ClearColor = Rgba.Parse("#12324C"), Far = 120 });
        var fleets = new[] { FleetType.US, FleetType.UK, FleetType.Japanese, FleetType.French };
        var rows = (PaintJobCode.All.Count + Columns - 1) / Columns;
        foreach (var (place, code) in PaintJobCode.All.Index())
        {
            var (row, column) = (place / Columns, place % Columns);
            var turned = new SceneObject(code.ToString(), Owner)
            {
                Pose =
                {
                    Position = new Vector3(((column + 0.5f) * Width / Columns) - (Width / 2), (Height / 2) - ((row + 0.5f) * Height / rows), 0),
                    Angles = new Vector3(40, 0, 0), Scale = new Vector3(0.22f),
                },
            };
            var ship = UnitModel.GetUnitModel(UnitType.Cruiser, fleets[place % fleets.Length], shortCodePaintJob: code.ToString()).Owner;
            ship.SetParent(turned);
            ship.Pose.Angles = new Vector3(0, 0, -100);
        }
    }
}
