using System.Numerics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>A shader on the graphics card with the places of its values.</summary>
sealed unsafe class CompiledShader(uint id)
{
    readonly Dictionary<string, Place> places = [];

    sealed class Place(int location, int size)
    {
        public int Location { get; } = location;
        public int Size { get; } = size;
        public Vector4? Last { get; set; }
    }

    public uint Id { get; } = id;

    /// <summary>The view for which it was last given the world's values.</summary>
    public long View { get; set; }

    public static CompiledShader? TryCompile(ShaderSource source)
    {
        using var vertex = source.Vertex.ToAnsiBuffer();
        using var fragment = source.Fragment.ToAnsiBuffer();
        var id = Rlgl.LoadShaderCode(vertex.AsPointer(), fragment.AsPointer());
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            return null;
        var shader = new CompiledShader(id);
        foreach (var line in (source.Vertex + '\n' + source.Fragment).Split('\n'))
            shader.Declare(line.Trim());
        return shader;
    }

    public void Set(string name, Matrix4x4 value)
    {
        if (places.TryGetValue(name, out var found))
            Rlgl.SetUniformMatrix(found.Location, Matrix4x4.Transpose(value));
    }

    /// <summary>Sets a value of 1 to 4 numbers; 0 takes the size that the shader declares.</summary>
    public void Set(string name, Vector4 value, int size)
    {
        if (!places.TryGetValue(name, out var found) || found.Last == value)
            return;
        found.Last = value;
        Rlgl.SetUniform(found.Location, &value, (size == 0 ? found.Size : size) - 1, 1);
    }

    public void SetSampler()
    {
        if (!places.TryGetValue("texture0", out var found))
            return;
        var slot = 0;
        Rlgl.SetUniform(found.Location, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    /// <summary>Finds a value that a line such as "uniform vec4 colDiffuse;" declares.</summary>
    void Declare(string line)
    {
        if (!line.StartsWith("uniform ", StringComparison.Ordinal))
            return;
        var words = line.TrimEnd(';').Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 3)
            return;
        using var name = words[2].ToAnsiBuffer();
        var place = Rlgl.GetLocationUniform(Id, name.AsPointer());
        if (place >= 0)
            places[words[2]] = new Place(place, words[1] is ['v', 'e', 'c', var digit] ? digit - '0' : 1);
    }
}
