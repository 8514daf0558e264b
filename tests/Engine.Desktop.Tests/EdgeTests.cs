/*
 * Draws simple shapes into a picture of 200 by 200 pixels and counts the greys in it. Everything
 * is pure black or white and unlit, so a grey pixel can come only from smoothing at an edge. The
 * counts are given as ranges: too few mean hard edges, too many a blur wider than about a pixel.
 */
using System.Numerics;

namespace Brinewake.Engine.Desktop.Tests;

public sealed class EdgeTests() : SceneTest(200, 200)
{
    /// <summary>Other cameras leave that to the graphics card, if there is one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_edges_of_solid_bodies_fade_over_a_pixel(bool isBoardCamera)
    {
        Host.World.SparesTriangles = !isBoardCamera;
        new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -10) } }
            .Add(new Camera { IsOrthographic = isBoardCamera, FieldOfView = 53, ClearColor = Rgba.Black });
        // Turned by 12 degrees, so that its sides cut across the pixels; upright sides could fall
        // between them and leave no grey.
        var turned = new SceneObject("Box") { Pose = { Scale = new Vector3(5, 5, 1), Angles = new Vector3(0, 0, 12) } };
        turned.Add(new Model3D { Mesh = Solids.Box(Rgba.White), Material = new Material { IsUnlit = true } });
        Step();
        // Four sides of a hundred pixels each; without smoothing there would be none.
        Assert.InRange(CountGreys(), 200, 900);
    }

    /// <summary>The same holds where two colours meet on one body.</summary>
    [Fact]
    public void A_line_between_two_colours_is_smooth_without_a_graphics_card()
    {
        Host.World.SparesTriangles = true;
        new SceneObject("Camera") { Pose = { Position = new Vector3(0, 0, -10) } }.Add(new Camera { FieldOfView = 53, ClearColor = Rgba.Black });
        // At distance 10 a field of view of 53 degrees shows about 10 units, from -5 to 5. The
        // corners at 8 lie outside, so the only edge in the picture is the slanted line between
        // the colours, 200 pixels wide.
        Vector3[] corners = [new(-8, -8, 0), new(-8, -1, 0), new(8, 1, 0), new(8, -8, 0), new(-8, -1, 0), new(-8, 8, 0), new(8, 8, 0), new(8, 1, 0)];
        // The two corners on the line occur twice, once in each colour; shared corners would blend
        // white into black over the whole face.
        var mesh = new Mesh(
            corners, Array.ConvertAll(corners, static _ => -Vector3.UnitZ),
            [Rgba.White, Rgba.White, Rgba.White, Rgba.White, Rgba.Black, Rgba.Black, Rgba.Black, Rgba.Black], [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7]);
        new SceneObject("Flag").Add(new Model3D { Mesh = mesh, Material = new Material { IsUnlit = true } });
        Step();
        Assert.InRange(CountGreys(), 100, 400);
    }

    int CountGreys()
    {
        var picture = TakePicture();
        var greys = 0;
        // Four bytes make a pixel, and the first is enough where all colours are greys. Values
        // from 21 to 234 count.
        for (var i = 0; i < picture.Pixels.Length; i += 4)
            greys += picture.Pixels[i] is > 20 and < 235 ? 1 : 0;
        return greys;
    }
}
