using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// The shade that a ship's parts throw on its decks, and the ship on the sea. The light stands still while ships turn, so that
/// there is a shade for each of the four ways in which a ship can lie. A board and a screen of ships have lights of their own.
/// </summary>
public sealed class ShipShade(ShipModel model, Material decks, SceneObject hull) : WorldVisual
{
    const float DeckPixels = 64;
    const float SeaPixels = 28;

    /// <summary>The soft edge of a shadow, and how deep a hull no longer throws any.</summary>
    const float Softness = 0.1f;
    const float Drowned = 0.5f;
    const float OverSea = 0.01f;
    ShipModel ship = model;
    Shadow? shadow;
    int shown = -1;

    /// <summary>As it fell when the ship came to lie as it does, by the ship's own directions. A new paint keeps it.</summary>
    Vector3 light;
    Task<Bitmap>? held;

    public override int Queue { get; set; } = Sea.Surface + 30;

    /// <summary>The shade lies over the paint, in one texture.</summary>
    public ShipModel Ship
    {
        set
        {
            ship = value;
            if (shown >= 0)
                Cast();
        }
    }

    /// <summary>A picture of the shadow, just as large as what it covers of the sea: most ships throw theirs on one side only.</summary>
    sealed record Shadow(Area Extent, Image Picture);

    /// <summary>Not sooner: a new ship is turned before it shows, and the shade for how it lay first would be made for nobody.</summary>
    protected override void LateFrame()
    {
        if (Quarter is var quarter && quarter == shown)
            return;
        shown = quarter;
        light = Vector3.Transform(Host.Current.World.SunDirection, Matrix4x4.CreateRotationZ(-quarter * MathF.PI / 2));
        Cast();
    }

    /// <summary>Keeps from now on what every new paint needs. A ship without one is laid out in another way.</summary>
    public void Expect(ShipModel painted) => held = painted.Coat is null || shown < 0 ? held : BareOf(painted).Get();

    protected override void Paint(WorldPainter painter)
    {
        var depth = hull.Pose.WorldPosition.Z;
        if (shadow is null || depth >= Drowned || hull.GetInTree<Model3D>() is not { CastsShadow: true })
            return;
        // The ship rolls, its shadow stays on the water.
        var pose = Pose;
        var flat = Matrix4x4.CreateScale(pose.Scale) * Matrix4x4.CreateRotationZ(pose.Angles.Z * MathF.PI / 180)
            * Matrix4x4.CreateTranslation(pose.Position with { Z = 0 });
        if (Owner.Parent is { } parent)
            flat *= parent.Pose.World;
        var center = Vector3.Transform(new Vector3(shadow.Extent.Center, -OverSea), flat);
        var right = Vector3.TransformNormal(new Vector3(shadow.Extent.Width / 2, 0, 0), flat);
        var up = Vector3.TransformNormal(new Vector3(0, shadow.Extent.Height / 2, 0), flat);
        painter.Quad(center, right, up, shadow.Picture, Host.Current.World.Shadow.Faded(1 - Math.Clamp(depth / Drowned, 0, 1)), Blend.Alpha);
    }

    int Quarter => Pose.World is var world ? (int)MathF.Round(MathF.Atan2(world.M12, world.M11) / (MathF.PI / 2)) & 3 : 0;

    void Cast()
    {
        var assets = Host.Current.Assets;
        // Workers may come when the ship has got another coat, or lies in another way.
        var (ship, light) = (this.ship, this.light);
        decks.Texture = assets.GetOrMake(NameOf("Shade", ship.Design), () =>
        {
            if (ship.Coat is not { } coat)
                return Bake(DeckPixels, ship.Sheet, (width, height) => Shade(ship, light, width, height));
            var shade = BareOf(ship);
            return Bake(DeckPixels, ship.Sheet, (width, height) => coat.PaintSheet(width, height, ship.Sheet, shade.Get().GetAwaiter().GetResult()));
        });
        shadow = assets.GetOrMake(NameOf("Shadow", BareDesign(ship)), () =>
        {
            var extent = ShadeMap.Reach(ship.Pieces, light).Grown(Softness);
            return new Shadow(extent, Bake(SeaPixels, extent, (width, height) => ShadeMap.Cast(width, height, extent, ship.Pieces, light)));
        });
    }

    BareShade BareOf(ShipModel ship)
    {
        var light = this.light;
        return Host.Current.Assets.GetOrMake(NameOf("Shade", BareDesign(ship)), () => new BareShade(
            () => Shade(ship, light, (int)MathF.Ceiling(ship.Sheet.Width * DeckPixels), (int)MathF.Ceiling(ship.Sheet.Height * DeckPixels))));
    }

    static ShipDesign BareDesign(ShipModel ship) => ship.Design with { Paint = default };

    string NameOf(string kind, ShipDesign design) => FormattableString.Invariant($"{kind}/{design.Name}/{light:F2}");

    static Bitmap Shade(ShipModel ship, Vector3 light, int width, int height) =>
        ShadeMap.Bake(width, height, ship.Sheet, ship.Body, ship.FixedPieces, light);

    static Image Bake(float pixels, Area extent, Func<int, int, Bitmap> bake)
    {
        var (width, height) = ((int)MathF.Ceiling(extent.Width * pixels), (int)MathF.Ceiling(extent.Height * pixels));
        // A ship without its shade would not show at all.
        return new BakedImage(width, height, () => bake(width, height), isSlow: false);
    }
}
