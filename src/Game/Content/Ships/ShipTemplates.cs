using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// Makes ships as scene objects: "Sink" moves the whole ship down, "Idle" below it moves its parts, "Body" holds what is solid.
/// The fore part and the aft part are objects of their own, so that a ship can break.
/// </summary>
public static class ShipTemplates
{
    /// <summary>Full models are shown on their own and are larger than those of the board, where a cell is a unit.</summary>
    public const float FullScale = 4;

    public static ObjectTemplate ForBoard(ShipDesign design, string name) => new(name, root =>
    {
        var ship = ShipArchive.Current.Get(design);
        // Above the shadows that other ships throw on the water.
        root.Add(new Likeness { Depth = Sea.Level, Queue = Sea.Surface + 35 });
        var hull = Build(root, ship, isAfloat: true);
        var foam = Add(root, "Foam", ship.Foam, new Material { Blend = Blend.Alpha, IsUnlit = true, ShowsBothSides = true, Queue = Sea.Surface + 40 });
        root.Add(new Wreck(hull, foam.Get<Model3D>()!, $"sprite{design.Name}", ShipPictures.CellsOf(design.Unit)));
    });

    /// <summary>The ship on its own, around the middle of its hull.</summary>
    public static ObjectTemplate Full(ShipDesign design, string name) => new(name, root =>
    {
        var ship = ShipArchive.Current.Get(design);
        var hull = Build(root, ship, isAfloat: false);
        hull.Pose.Scale = new Vector3(FullScale);
        var middle = ShipPictures.CellsOf(design.Unit).Center;
        hull.Find("Idle/Body")!.Pose.Position = new Vector3(-middle.X, -middle.Y, 0);
    });

    static SceneObject Build(SceneObject root, ShipModel ship, bool isAfloat)
    {
        var sink = new SceneObject("Sink", root) { Tag = "Animator" };
        var idle = new SceneObject("Idle", sink) { Tag = "Idle" };
        var body = new SceneObject("Body", idle) { Tag = "Body" };
        var painted = new Material();
        var cut = ship.Extent.Center.Y;
        var (aftMesh, foreMesh) = ShipArchive.Current.GetHalves(ship);
        SceneObject aft = Add(body, "Aft", aftMesh, painted, castsShadow: true), fore = Add(body, "Fore", foreMesh, painted, castsShadow: true);
        var shade = isAfloat ? root.Add(new ShipShade(ship, painted, body)) : null;
        var parts = new List<(ShipPartKind, SceneObject)>();
        foreach (var part in ship.Parts)
        {
            var made = Add(part.Pivot.Y < cut ? aft : fore, part.Kind.ToString(), part.Mesh, new Material(), castsShadow: true);
            made.Pose.Position = part.Pivot;
            made.Pose.Angles = new Vector3(0, 0, part.RestAngle);
            parts.Add((part.Kind, made));
        }
        root.Add(new Paintwork(ship.Design, aft.Get<Model3D>()!, fore.Get<Model3D>()!,
            parts.ConvertAll(static part => part.Item2.Get<Model3D>()!), shade));
        var lights = Add(
            body, "Lamps", ship.Lamps, new Material { Blend = Blend.Additive, IsUnlit = true, ShowsBothSides = true, Queue = Sea.Surface + 60 });
        idle.Add(new IdleMotions(ship, parts).Fill(new Animator()));
        var fires = new[] { fore, aft }.Select((half, i) =>
        {
            var fire = EffectTemplates.AddFire(half, "Fire", 0.8f, 14);
            fire.Active = false;
            fire.Pose.Position = new Vector3(0, cut + ((i == 0 ? 0.22f : -0.22f) * ship.Extent.Height), -0.45f);
            return fire;
        }).ToArray();
        var motions = new SinkMotions(sink, fore, aft, lights, fires, cut);
        if (ship.Unit == UnitType.SeaFortress)
            idle.Get<Animator>()!.With("Trigger_Sink", motions.Settle(14));
        else
            sink.Add(motions.Fill(new Animator()));
        return sink;
    }

    static SceneObject Add(SceneObject parent, string name, Mesh mesh, Material material, bool castsShadow = false)
    {
        var made = new SceneObject(name, parent);
        made.Add(new Model3D { Mesh = mesh, Material = material, CastsShadow = castsShadow });
        return made;
    }
}
