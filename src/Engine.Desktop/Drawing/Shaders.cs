using System.Numerics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Compiled shaders. One that does not compile is said once, and the standard surface stands in.</summary>
sealed class Shaders : IDisposable
{
    readonly Dictionary<ShaderSource, CompiledShader> compiled = [];

    public CompiledShader Use(Material material, Matrix4x4 world, Matrix4x4 viewProjection)
    {
        var shader = Get(material.Shader ?? StandardSurface.Source);
        Rlgl.EnableShader(shader.Id);
        shader.Set("mvp", world * viewProjection);
        shader.Set("matModel", world);
        var color = material.Color;
        shader.Set("colDiffuse", new Vector4(color.R, color.G, color.B, color.A), 4);
        shader.Set("time", new Vector4((float)(Host.Current.Clock.Time.TotalSeconds % 3600), 0, 0, 0), 1);
        var light = Host.Current.World;
        shader.Set("sunDirection", new Vector4(light.SunDirection, 0), 3);
        shader.Set("sunColor", new Vector4(light.Sun.R, light.Sun.G, light.Sun.B, 0), 3);
        shader.Set("ambient", new Vector4(light.Ambient.R, light.Ambient.G, light.Ambient.B, 0), 3);
        shader.Set("unlit", new Vector4(material.IsUnlit ? 1 : 0, 0, 0, 0), 1);
        shader.Set("adds", new Vector4(material.Blend == Blend.Additive ? 1 : 0, 0, 0, 0), 1);
        shader.Set("fogColor", new Vector4(light.Fog.R, light.Fog.G, light.Fog.B, light.Fog.A), 4);
        shader.Set("fogRange", new Vector4(light.FogStart, light.FogEnd, 0, 0), 2);
        foreach (var (name, value) in material.Values)
            shader.Set(name, value, 0);
        return shader;
    }

    public void Dispose()
    {
        foreach (var shader in compiled.Values.Distinct())
            Rlgl.UnloadShaderProgram(shader.Id);
        compiled.Clear();
    }

    CompiledShader Get(ShaderSource source)
    {
        if (compiled.TryGetValue(source, out var known))
            return known;
        var made = CompiledShader.TryCompile(source);
        if (made is null)
        {
            Host.Current.Log.Error($"The shader \"{source.Name}\" does not compile; the standard surface stands in.");
            made = ReferenceEquals(source, StandardSurface.Source) ? throw new InvalidOperationException("No shader compiles here.") : Get(StandardSurface.Source);
        }
        return compiled[source] = made;
    }
}
