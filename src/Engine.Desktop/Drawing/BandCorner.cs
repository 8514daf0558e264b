using System.Numerics;
using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop;

/// <summary>A corner of a band, as the graphics card reads it. In the opacity of its colour stands whether the band has faded there.</summary>
[StructLayout(LayoutKind.Sequential)]
readonly record struct BandCorner(Vector3 Position, Vector3 Normal, Vector2 Texture, uint Color);
