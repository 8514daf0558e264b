using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A smooth way through places over a ship, nose ahead. The first and the last place are where the aircraft stands.</summary>
sealed class FlightPath(float seconds, float restAngle, params Vector3[] places)
{
    public float Seconds => seconds;

    public void Pose(SceneObject aircraft, float at)
    {
        var t = Math.Clamp(at / seconds, 0, 1);
        // Rolls off and comes to rest gently.
        t = t * t * (3 - (2 * t));
        aircraft.Pose.Position = At(t);
        var way = At(Math.Min(1, t + 0.004f)) - At(Math.Max(0, t - 0.004f));
        var heading = MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI;
        // On deck it turns into the wind and back.
        var aloft = Math.Clamp(Math.Min(t, 1 - t) / 0.06f, 0, 1);
        aircraft.Pose.Angles = new Vector3(0, 0, restAngle + (Shortest(heading - restAngle) * aloft));
    }

    Vector3 At(float t)
    {
        var along = t * (places.Length - 1);
        var i = Math.Min((int)along, places.Length - 2);
        var part = along - i;
        Vector3 a = places[Math.Max(0, i - 1)], b = places[i], c = places[i + 1], d = places[Math.Min(places.Length - 1, i + 2)];
        return 0.5f * ((2 * b) + ((c - a) * part) + (((2 * a) - (5 * b) + (4 * c) - d) * part * part)
            + (((3 * b) - a - (3 * c) + d) * part * part * part));
    }

    static float Shortest(float angle) => ((angle % 360) + 540) % 360 - 180;
}
