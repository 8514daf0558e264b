/*
 * Builds the scene objects that mark cells, out of flat sprites. Register puts the markers for a
 * miss, a target and loot into the assets under fixed keys, while HitMarkerResourceSettings calls
 * Hit for each marker that players can choose. Both rely on Sign for the sharp picture and on
 * Light for the soft spot under it. Height is negative z, and the queue numbers rise from scorch
 * to light to sign.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// What shots leave on a cell. Everything stands high above the board, so that no mast hides it. What wears the player's
/// colours carries the tag "Colorable".
/// </summary>
static class MarkerTemplates
{
    public const string Colorable = "Colorable";
    /// <summary>
    /// Up is negative, so Sign subtracts its lift: a lift of 0.05 ends at -1.15.
    /// </summary>
    const float AboveShips = -1.1f;
    static readonly Rgba action = Rgba.Parse("#E8760C");
    static readonly Rgba foam = Rgba.Parse("#CFE9F2");

    public static void Register(Assets assets)
    {
        assets.Register("Grid/MissMarker", static () => new ObjectTemplate("MissMarker", static root =>
            Sign(root, "Miss", MarkerImages.Miss, 0.8f, foam, 0)));
        assets.Register("Grid/TargetMarker", static () => new ObjectTemplate("TargetMarker", static root =>
        {
            Light(root, "Glow", 1.1f, action.WithAlpha(0.35f));
            Sign(root, "Target", MarkerImages.Target, 0.94f, action, 0.01f);
        }));
        assets.Register("LootMarker", static () => new ObjectTemplate("LootMarker", static root =>
        {
            // Holds glow and crate together, so that Pop can scale and turn both at once and leave
            // the pose of the root alone.
            var icon = new SceneObject("Icon", root);
            Light(icon, "Glow", 1.7f, Rgba.Parse("#D4AF37").WithAlpha(0.75f));
            Sign(icon, "Crate", MarkerImages.Loot, 0.82f, Rgba.White, 0.01f);
            // The length must equal the 1.1 by which Pop divides, or the movement ends too early
            // or is cut off.
            icon.Add(new Animator().With("IconAnim", new Animation(1.1f, Pop)));
        }));
    }

    /// <summary>A burning hit with its sign, and what is left of both once the ship has sunk.</summary>
    public static ObjectTemplate Hit(int id, Func<Image> sign) => new($"HitMarker{id}", root =>
    {
        var active = new SceneObject("ActiveMarker", root);
        // Needs alpha blending: an additive dark colour would hardly change the picture, while
        // this one darkens the cell. Its queue 3040 lies below the 3050 of the glow.
        Light(active, "Scorch", 0.95f, new Rgba(0.05f, 0.02f, 0, 0.75f), Blend.Alpha, queue: 3040);
        // While the hit burns, the glow wears the player's colour and the sign stays white. In the
        // other half the sign wears it.
        Light(active, "Glow", 1.5f, action).Tag = Colorable;
        if (!Options.IsLowDisplaySettings)
            EffectTemplates.AddFire(active, "Fire", 0.7f, 8).Pose.Position = new Vector3(0, 0, AboveShips + 0.3f);
        Sign(active, "Sign", sign(), 0.9f, Rgba.White, 0.05f);
        // Starts switched off, so a new hit shows its burning half alone.
        var inactive = new SceneObject("InactiveMarker", root) { Active = false };
        Light(inactive, "Ember", 0.9f, new Rgba(0, 0, 0, 0.55f), Blend.Alpha);
        Sign(inactive, "Sign", sign(), 0.9f, Rgba.White, 0.05f).Tag = Colorable;
    });

    static SceneObject Sign(SceneObject parent, string name, Image image, float size, Rgba tint, float lift)
    {
        var sign = new SceneObject(name, parent);
        sign.Pose.Position = new Vector3(0, 0, AboveShips - lift);
        sign.Add(new Sprite { Image = image, Size = new Vector2(size), Tint = tint, Queue = 3100 });
        return sign;
    }

    /// <summary>
    /// The defaults suit a glow that brightens what lies under it; a dark spot has to pass
    /// Blend.Alpha.
    /// </summary>
    static SceneObject Light(SceneObject parent, string name, float size, Rgba tint, Blend blend = Blend.Additive, int queue = 3050)
    {
        var light = new SceneObject(name, parent);
        light.Pose.Position = new Vector3(0, 0, AboveShips);
        light.Add(new Sprite { Image = MarkerImages.Glow, Size = new Vector2(size), Tint = tint, Blend = blend, Queue = queue });
        return light;
    }

    /// <summary>Jumps out of the water, turns once and settles.</summary>
    static void Pop(SceneObject icon, float seconds)
    {
        var t = seconds / 1.1f;
        // Starts and ends at size 1. Halfway, the sine is 1 and the damping 0.5, which gives 1 +
        // 0.9 × 0.5 = 1.45.
        icon.Pose.Scale = new Vector3(t >= 1 ? 1 : 1 + (0.9f * MathF.Sin(t * MathF.PI) * (1 - t)));
        // Fast at first, then slowing: halfway it has turned 360 × (1 - 0.125) = 315 degrees. The
        // full turn looks like 0, so the jump back to 0 cannot be seen.
        icon.Pose.Angles = new Vector3(0, 0, t >= 1 ? 0 : 360 * (1 - MathF.Pow(1 - t, 3)));
    }
}
