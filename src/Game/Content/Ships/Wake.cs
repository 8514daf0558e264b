using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>The white water of a ship under way: a wave from each side of the bow and the churned trail of the screws.</summary>
public static class Wake
{
    const float OverSea = -0.03f;

    /// <summary>The speed is that at which the water passes by.</summary>
    public static void Add(SceneObject ship, UnitType unit, float speed)
    {
        var cells = ShipPictures.CellsOf(unit);
        var width = unit switch { UnitType.Battleship or UnitType.Carrier => 0.34f, UnitType.Submarine => 0.2f, _ => 0.26f };
        var wake = new SceneObject("Wake", ship) { Pose = { Position = new Vector3(0, 0, OverSea) } };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Stream(
                wake, new Vector2(side * width * 0.8f, cells.Top - (cells.Height * 0.2f)), Vector2.Normalize(new Vector2(side * 0.34f, -1)),
                speed, 0.2f, 9, 0.42f);
        Stream(wake, new Vector2(0, cells.Y + 0.16f), -Vector2.UnitY, speed, width * 1.5f, 10, 0.5f);
    }

    static void Stream(SceneObject wake, Vector2 from, Vector2 way, float speed, float size, float rate, float opacity)
    {
        var source = new SceneObject("Stream", wake) { Pose = { Position = new Vector3(from, 0) } };
        source.Add(new Particles
        {
            Image = EffectImages.Puff, Rate = rate, Most = 48, Life = (2.6f, 4.2f), Speed = (speed * 0.96f, speed * 1.08f),
            Size = (size * 0.8f, size * 1.2f), Direction = new Vector3(way, 0), Spread = 3,
            Radius = size * 0.16f, SpinSpeed = 0.5f, IsFlat = true, Growth = static age => 0.5f + (1.1f * age),
            Color = age => new Rgba(0.78f, 0.92f, 0.97f, opacity * (1 - age) * Math.Min(1, age * 9)), Queue = Sea.Surface + 45,
        });
    }
}
