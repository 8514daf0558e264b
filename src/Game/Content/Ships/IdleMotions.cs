using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>What the parts of a ship do while it waits: guns search the horizon, aircraft fly a round, cranes swing.</summary>
sealed class IdleMotions
{
    /// <summary>Not the whole model: a ship soon wears another one, with its paint.</summary>
    readonly Area extent;
    readonly bool isCarrier;
    readonly List<(SceneObject Object, Vector3 Place, float Angle)> turrets;
    readonly List<(SceneObject Object, Vector3 Place, float Angle)> aircraft;
    readonly List<(SceneObject Object, Vector3 Place, float Angle)> helicopters;
    readonly List<(SceneObject Object, Vector3 Place, float Angle)> rockets;
    readonly List<(SceneObject Object, Vector3 Place, float Angle)> cranes;

    public IdleMotions(ShipModel ship, List<(ShipPartKind Kind, SceneObject Object)> parts)
    {
        (extent, isCarrier) = (ship.Extent, ship.Unit == UnitType.Carrier);
        turrets = Of(ShipPartKind.Turret);
        aircraft = Of(ShipPartKind.Aircraft);
        helicopters = Of(ShipPartKind.Helicopter);
        rockets = Of(ShipPartKind.Rocket);
        cranes = Of(ShipPartKind.Crane);

        List<(SceneObject, Vector3, float)> Of(ShipPartKind kind) =>
            [.. parts.Where(part => part.Kind == kind).Select(static part => (part.Object, part.Object.Pose.Position, part.Object.Pose.Angles.Z))];
    }

    /// <summary>Gives an animator every motion for which the ship has parts.</summary>
    public Animator Fill(Animator animator)
    {
        if (turrets.Count > 0)
        {
            foreach (var trigger in (ReadOnlySpan<string>)["TurretsLeft", "Trigger_left"])
                animator.With(trigger, Traverse(38));
            foreach (var trigger in (ReadOnlySpan<string>)["TurretsRight", "Trigger_right", "Trigger_Turrets"])
                animator.With(trigger, Traverse(-38));
            animator.With("TurretsUpDown", Elevate()).With("BattleMode", Traverse(-75));
        }
        if (aircraft.Count > 0)
        {
            foreach (var trigger in (ReadOnlySpan<string>)["AircraftStart", "Trigger_PlaneStart", "Trigger_Start"])
                animator.With(trigger, Fly(1));
            foreach (var trigger in (ReadOnlySpan<string>)["AircraftFly", "Trigger_PlaneFleet"])
                animator.With(trigger, Fly(2));
            foreach (var trigger in (ReadOnlySpan<string>)["AircraftFly2", "Trigger_Fleet", "Trigger_PlaneFleet_2"])
                animator.With(trigger, Fly(3));
            animator.With("Trigger_PlaneFleet_3", Fly(4)).With("LandingPlatform", Turn(aircraft, 180));
        }
        if (helicopters.Count > 0)
            animator.With("HeliStart", Hover());
        if (rockets.Count > 0)
            animator.With("RocketStart", Launch());
        if (cranes.Count > 0)
            animator.With("Trigger_Crane", Turn(cranes, 130));
        return animator;
    }

    /// <summary>Swings the guns to one side and back, one turret a little after the other.</summary>
    Animation Traverse(float degrees) => new(7, (_, seconds) =>
    {
        for (var i = 0; i < turrets.Count; i++)
        {
            var (turret, _, angle) = turrets[i];
            // Guns that point aft turn the other way, so that all of them aim at the same side.
            var side = MathF.Abs(angle) > 90 ? -degrees : degrees;
            turret.Pose.Angles = new Vector3(0, 0, angle + (side * There(seconds - (i * 0.18f), 6)));
        }
    });

    Animation Elevate() => new(5, (_, seconds) =>
    {
        for (var i = 0; i < turrets.Count; i++)
            turrets[i].Object.Pose.Angles = new Vector3(-14 * There(seconds - (i * 0.15f), 4), 0, turrets[i].Angle);
    });

    static Animation Turn(List<(SceneObject Object, Vector3 Place, float Angle)> parts, float degrees) => new(8, (_, seconds) =>
    {
        foreach (var (part, _, angle) in parts)
            part.Pose.Angles = new Vector3(0, 0, angle + (degrees * There(seconds, 8)));
    });

    /// <summary>Sends so many aircraft on a round about the ship, each a little after the one before.</summary>
    Animation Fly(int count)
    {
        const float lag = 0.9f;
        var flights = aircraft.Take(count).Select(craft => (craft.Object, Path: Round(craft.Place, craft.Angle))).ToArray();
        return new Animation(flights[0].Path.Seconds + (lag * (flights.Length - 1)), (_, seconds) =>
        {
            for (var i = 0; i < flights.Length; i++)
                flights[i].Path.Pose(flights[i].Object, seconds - (i * lag));
        });
    }

    FlightPath Round(Vector3 place, float angle)
    {
        var (bow, stern) = (extent.Top, extent.Y);
        const float high = -1.6f;
        return isCarrier
            ? new FlightPath(
                11, angle, place, new(0, stern + 1.1f, place.Z), new(0, bow - 0.8f, place.Z), new(0, bow + 0.8f, high),
                new(1.7f, bow + 1.3f, high), new(2.8f, 0, high), new(1.9f, stern - 1.2f, high),
                new(0, stern - 0.9f, -0.8f), new(0, stern + 0.5f, place.Z), new(0, stern + 1.4f, place.Z), place)
            : new FlightPath(
                9, angle, place, place + new Vector3(0.6f, 0.7f, -0.4f), new(1.6f, bow, high), new(0, bow + 1.2f, high),
                new(-1.6f, bow - 1, high), new(-1.6f, stern, high), new(-0.3f, stern - 0.9f, -1), place);
    }

    Animation Hover() => new(8, (_, seconds) =>
    {
        foreach (var (craft, place, angle) in helicopters)
        {
            var up = There(seconds, 8);
            craft.Pose.Position = place + new Vector3(0.5f * up, -0.4f * up, -0.9f * up);
            craft.Pose.Angles = new Vector3(0, 0, angle + (up * 140));
        }
    });

    /// <summary>Rockets leave one after the other over the bow; new ones stand ready at the end.</summary>
    Animation Launch() => new(5, (_, seconds) =>
    {
        for (var i = 0; i < rockets.Count; i++)
        {
            var (rocket, place, _) = rockets[i];
            var flown = Math.Max(0, seconds - (i * 0.35f));
            rocket.Active = flown < 1.6f || seconds >= 5;
            rocket.Pose.Position = seconds >= 5 ? place : place + new Vector3(0, 1.9f * flown * flown, -0.9f * flown);
        }
    });

    /// <summary>There and back within these seconds, with a rest on the way: 0, 1, 0.</summary>
    static float There(float at, float seconds)
    {
        var t = Math.Clamp(at / seconds, 0, 1);
        var part = Math.Clamp(Math.Min(t, 1 - t) / 0.34f, 0, 1);
        return part * part * (3 - (2 * part));
    }
}
