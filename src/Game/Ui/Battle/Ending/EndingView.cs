using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The way from the boards down to a ship that goes under. It begins exactly over the boards, on the same waves, so that they can fade
/// from a picture before it while the camera already moves.
/// </summary>
sealed class EndingView : Component
{
    /// <summary>What only this view's camera sees.</summary>
    const int Layer = 8;
    const float FieldAbove = 20;
    const float FieldBelow = 35;

    /// <summary>Degrees a second around the ship, once the camera has arrived.</summary>
    const float Drift = 2;
    /// <summary>How much sooner the camera turns to the ship than it comes close; in the other order the ship would leave the picture.</summary>
    const float Lead = 3;
    static readonly Rgba night = new(0.22f, 0.30f, 0.44f);
    static readonly Rgba moon = new(0.62f, 0.56f, 0.52f);
    readonly SceneObject turn = new("Turn");
    readonly SceneObject tilt = new("Tilt");
    Camera camera = null!;
    Rgba ambientBefore;
    Rgba sunBefore;
    Vector3 from;
    Vector3 to;
    float heightAbove;
    float yaw;
    float way;

    public required BattleStage Stage { get; init; }
    public required BattleUnit Ship { get; init; }
    public required bool IsWide { get; init; }

    /// <summary>How long the camera is under way.</summary>
    public required float Seconds { get; init; }

    /// <summary>The boards as they stood; it is drawn on while it fades.</summary>
    public CameraImage Boards { get; } = new(Host.Current.Screen.Width, Host.Current.Screen.Height);

    /// <summary>The boards have faded.</summary>
    public void ForgetBoards()
    {
        Stage.Camera.Target = null;
        Stage.Camera.On = false;
    }

    protected override void Created()
    {
        var world = Host.Current.World;
        (ambientBefore, sunBefore) = (world.Ambient, world.Sun);
        var above = Stage.Camera;
        to = Vector3.Transform(new Vector3(ShipShape.Middle(Ship.UnitType), 0), Ship.Pose.World) with { Z = 0 };
        var seen = above.WorldToViewport(to);
        // The board of the ship may have left a high screen.
        var isSeen = seen is { X: > 0 and < 1, Y: > 0 and < 1 };
        from = isSeen ? above.Pose.WorldPosition with { Z = 0 } : to;
        heightAbove = above.OrthographicSize;
        above.Target = Boards;
        MakeSea(isSeen ? default : to);
        MakeShip();
        turn.SetParent(Owner);
        tilt.SetParent(turn);
        camera = new SceneObject("Camera", tilt).Add(new Camera { ClearColor = above.ClearColor, Near = 0.3f, Far = 200, Layers = 1 << Layer });
        Owner.SetLayerInTree(Layer);
        yaw = ShortestTurn();
        Tween.Value(this, 0, 1, Seconds, Look).With(Ease.InOutCubic);
    }

    protected override void Frame()
    {
        // The ship goes down slowly, but close to the viewer.
        Host.Current.Pace.Hurry();
        if (way < 1)
            return;
        yaw += Drift * Host.Current.Clock.DeltaSeconds;
        Look(1);
    }

    protected override void Destroyed()
    {
        if (Stage.Camera.Alive() is { } above)
            (above.Target, above.On) = (null, true);
        var world = Host.Current.World;
        (world.Ambient, world.Sun) = (ambientBefore, sunBefore);
    }

    void MakeSea(Vector3 place)
    {
        var sea = new SceneObject("Sea", Owner) { Pose = { Position = place with { Z = Sea.Level } } }.Add(new Sea { Size = Stage.Sea.Size });
        sea.Owner.Add(new OceanEnvironment { WaterEffect = sea.Waves, TargetIsGrid = true });
    }

    void MakeShip()
    {
        var place = new SceneObject("Place", Owner) { Pose = { Position = to, Angles = new Vector3(0, 0, Ship.Quarters * 90) } };
        var paint = Ship.VisiblePaint;
        var model = UnitModel.GetUnitModel(Ship.UnitType, Ship.FleetType, Ship.UniqueBattleUnitId, paint == default ? null : paint.ToString());
        model.Owner.SetParent(place);
        model.Pose.Position = default;
        model.Pose.Angles = default;
        model.Pose.Scale = new Vector3(1 / ShipTemplates.FullScale);
        if (model.Animator is { } animator)
            animator.Fire("Sink5");
        else
            model.DefaultAnimator?.Fire("Trigger_Sink");
        if (!Options.IsLowDisplaySettings)
            Blaze.Light(place, ShipShape.Size(Ship.UnitType).Y);
    }

    /// <summary>The camera sees the ship from the side, a little from ahead or astern, on whichever side it reaches first.</summary>
    float ShortestTurn()
    {
        var slant = IsWide ? 64 : 38;
        var angle = Ship.Quarters * 90;
        return ((int[])[slant, -slant, 180 - slant, slant - 180])
            .Select(seen => ((angle + seen + 540) % 360) - 180).MinBy(Math.Abs);
    }

    /// <summary>Places the camera on its way: 0 is over the boards, 1 beside the ship.</summary>
    void Look(float at)
    {
        way = at;
        var (pitch, distance, aside, leastAspect) =
            IsWide ? (64f, 7.7f, new Vector2(-0.26f, 1.55f), 1.6f) : (57f, 13.2f, new Vector2(0, 1.15f), 0.55f);
        // Small ships do not get lost on the water, and a narrower window shows the whole of a long one.
        var size = ShipShape.Size(Ship.UnitType);
        var closeness = MathF.Max(0.6f, (size.X + size.Y - 1) / 5) * MathF.Max(1, leastAspect / Host.Current.Screen.Aspect);
        var heightBelow = distance * closeness * Tangent(FieldBelow);
        var field = float.Lerp(FieldAbove, FieldBelow, at);
        var height = heightAbove * MathF.Pow(heightBelow / heightAbove, at);
        turn.Pose.Position = Vector3.Lerp(to, from, MathF.Pow(1 - at, Lead));
        turn.Pose.Angles = new Vector3(0, 0, yaw * at);
        tilt.Pose.Position = new Vector3(aside * closeness * at, 0);
        tilt.Pose.Angles = new Vector3(-pitch * at, 0, 0);
        camera.FieldOfView = field;
        camera.Pose.Position = new Vector3(0, 0, -height / Tangent(field));
        var world = Host.Current.World;
        (world.Ambient, world.Sun) = (Rgba.Lerp(ambientBefore, night, at), Rgba.Lerp(sunBefore, moon, at));

        static float Tangent(float field) => MathF.Tan(field * MathF.PI / 360);
    }
}
