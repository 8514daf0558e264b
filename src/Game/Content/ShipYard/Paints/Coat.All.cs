using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial record Coat
{
    static readonly Dictionary<PaintJobType, Coat[]> all = new()
    {
        [PaintJobType.Plastic] =
        [
            Plain("#C8392B"), Plain("#E8A21C"), Plain("#2FA35A"), Plain("#2E74C9"), Plain("#7A4BC0"), Plain("#EDEFEA"), Plain("#2A3038"),
            Plain("#E983B0"), Plain("#E8652A"), Plain("#1F8F93"), Plain("#8FBF3F"), Plain("#7C2634"), Plain("#8A5A34"), Plain("#5F7F9C"),
            Plain("#D9C79B"), Plain("#76C7E8"),
        ],
    };

    static Coat Plain(string color)
    {
        var (main, tone) = (Rgba.Parse(color), Tone(color));
        return new Coat(main, (_, _) => tone);
    }

    static Vector3 Tone(string color) => Rgba.Parse(color) is var (red, green, blue, _) ? new Vector3(red, green, blue) : default;
}
