using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A fleet as it comes into battle over its own half of the sea. Both lie wherever the screen has its half.</summary>
public sealed class VersusFleetRepresentator : SailingFleet
{
    const float RushSeconds = 2;
    const float CruiseSeconds = 3;

    /// <summary>From how far astern of their places the ships come, and how close the first rush brings them, in cells.</summary>
    const float Astern = 16;
    const float Short = 0.7f;

    /// <summary>How far the water of a half reaches beyond the middle of the screen; more than any window shows.</summary>
    const float Reach = 60;

    /// <summary>The sea of the match lies below, and shows again when the halves part.</summary>
    const float AboveSea = 0.004f;

    /// <summary>How far the line between the halves leans to the right on its way up, or up on its way to the right.</summary>
    public const float SeamLean = 0.12f;
    Sea sea = null!;

    /// <summary>Where the bows point: 1 to the right, -1 to the left.</summary>
    public required int Heading { get; init; }

    /// <summary>The fleet's half of the screen, and the part of it that nothing covers.</summary>
    public required Element Half { get; init; }
    public required Element Water { get; init; }

    /// <summary>The way from the middle of the screen into the half.</summary>
    public required Vector2 Side { get; init; }
    public required (Rgba Deep, Rgba Crest) Colors { get; init; }

    public void Init(FleetSetup? fleet)
    {
        CreateFleet(FleetFormation.Attacking, fleet ?? FleetSetup.CreateEmpty());
        foreach (var (ship, slot) in Ships)
            ship.Pose.Position = PlaceOf(slot) - (slot.UnitType == UnitType.SeaFortress ? default : new Vector3(0, Astern, 0));
    }

    /// <summary>Brings the ships in one after the other, and tells when the first has arrived. Fortresses were always there.</summary>
    public void PopIn(Action? arrived = null)
    {
        foreach (var (ship, slot) in Ships)
        {
            if (slot.UnitType == UnitType.SeaFortress)
                continue;
            var place = PlaceOf(slot);
            ship.MoveTo(place - new Vector3(0, Short, 0), RushSeconds).With(Ease.OutExpo).After(slot.AnimationDelay).WhenDone(() =>
                ship.MoveTo(place, CruiseSeconds).With(Ease.Linear));
        }
        // Somebody may wait for a fleet of which nothing is known.
        Tween.Timer(this, RushSeconds + CruiseSeconds, () => arrived?.Invoke());
    }

    public void PopOut()
    {
        sea.Owner.Active = false;
        Owner.Active = false;
    }

    protected override void Created()
    {
        Owner.Pose.Angles = new Vector3(0, 0, -90 * Heading);
        // When the half slides away, its foam goes with it.
        Owner.Add(new Ground());
        sea = new SceneObject("Sea", Owner.Parent).Add(new Sea
        {
            Size = new Vector2(Reach), Lean = Vector2.Abs(Side) * SeamLean, Queue = Sea.Surface - 2, Deep = Colors.Deep, Crest = Colors.Crest,
            Moon = new Vector3(Side * -Reach / 2, 0.02f),
        });
        sea.Owner.Add(new OceanEnvironment { WaterEffect = sea.Waves });
    }

    protected override void LateFrame()
    {
        if (Water is not { Width: > 0 })
            return;
        var room = FleetFormation.Attacking.Room;
        var (middle, scale) = Fit(Water, new(room.Y, room.X));
        (Owner.Pose.Position, Owner.Pose.Scale) = (new Vector3(middle, 0), new Vector3(scale));
        var corner = Half.ToScreen(Half.Area.Center - (Side * Half.Size / 2))
            - (new Vector2(Host.Current.Screen.Width, Host.Current.Screen.Height) / 2);
        sea.Pose.Position = new Vector3((corner * Stage.Camera.PixelAt(default)) + (Side * Reach / 2), Sea.Level - AboveSea);
        sea.Sailed += new Vector2(Heading * Speed * scale * Host.Current.Clock.DeltaSeconds, 0);
    }

    /// <summary>Both fleets have the same ships opposite each other.</summary>
    Vector3 PlaceOf(FleetRepresentatorSlot slot) => new(slot.Starboard * -Heading, slot.Ahead, 0);
}
