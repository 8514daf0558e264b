using System.Numerics;

namespace Brinewake.Engine;

/// <summary>How a surface looks. Objects that change theirs take a copy of their own.</summary>
public sealed class Material
{
    const string ColorName = "_Color";
    readonly Dictionary<string, Vector4> values = new() { [ColorName] = Vector4.One };

    /// <summary>None takes the lit standard surface.</summary>
    public ShaderSource? Shader { get; set; }
    public Image? Texture { get; set; }

    /// <summary>The main colour; the shader knows it as "_Color" too.</summary>
    public Rgba Color
    {
        get
        {
            var value = Get(ColorName);
            return new Rgba(value.X, value.Y, value.Z, value.W);
        }
        set => Set(ColorName, value);
    }

    public Blend Blend { get; set; }

    /// <summary>Lower queues are drawn first; within one of the translucent queues the farther surface is.</summary>
    public int Queue { get; set; } = 2000;
    public bool ShowsBothSides { get; set; }
    public bool IsUnlit { get; set; }

    /// <summary>Named numbers, vectors and colours for the shader.</summary>
    public Dictionary<string, Vector4> Values => values;

    public void Set(string name, float value) => values[name] = new Vector4(value, 0, 0, 0);
    public void Set(string name, Vector4 value) => values[name] = value;
    public void Set(string name, Rgba value) => values[name] = new Vector4(value.R, value.G, value.B, value.A);
    public Vector4 Get(string name) => values.GetValueOrDefault(name);

    public Material Copy()
    {
        var copy = new Material
        {
            Shader = Shader, Texture = Texture, Blend = Blend, Queue = Queue, ShowsBothSides = ShowsBothSides, IsUnlit = IsUnlit,
        };
        foreach (var (name, value) in values)
            copy.values[name] = value;
        return copy;
    }
}
