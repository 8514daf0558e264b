namespace Brinewake.Engine;

/// <summary>
/// A shader as text, GLSL 3.30. It gets vertexPosition, vertexTexCoord, vertexNormal and vertexColor, the matrices mvp and matModel,
/// texture0, colDiffuse and time, and the material's own values by their names. Colours leave it multiplied by their opacity.
/// </summary>
public sealed record ShaderSource(string Name, string Vertex, string Fragment);
