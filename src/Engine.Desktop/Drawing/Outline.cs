using System.Numerics;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// The outline of a mesh as somebody sees it who may stand anywhere: each edge between a face that he sees and one that he does not gets a band
/// that fades outwards over a pixel, and where two colours meet, one fades into the other. Where no graphics card smooths edges this costs a
/// small part of drawing all pixels several times.
/// </summary>
sealed class Outline
{
    const float Grain = 1e-4f;

    /// <summary>A part of the way to the eye.</summary>
    const float Lift = 1.5e-3f;
    readonly Mesh mesh;
    readonly List<Edge> edges = [];

    readonly record struct Place(int X, int Y, int Z);

    /// <summary>A face at an edge: the corners as this face has them, its third one, and what is outside of it.</summary>
    readonly record struct Face(int From, int To, int Inside, Vector3 Normal);

    readonly record struct Edge(Face One, Face? Other, bool DividesColours = false);

    public Outline(Mesh mesh)
    {
        this.mesh = mesh;
        var open = new Dictionary<(Place, Place), Face>();
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            int a = mesh.Indices[i], b = mesh.Indices[i + 1], c = mesh.Indices[i + 2];
            var normal = Vector3.Cross(mesh.Positions[b] - mesh.Positions[a], mesh.Positions[c] - mesh.Positions[a]);
            Add(new(a, b, c, normal));
            Add(new(b, c, a, normal));
            Add(new(c, a, b, normal));
        }
        edges.AddRange(open.Values.Select(static face => new Edge(face, null)));

        void Add(Face face)
        {
            var (from, to) = (PlaceOf(face.From), PlaceOf(face.To));
            if (open.Remove((to, from), out var other))
                edges.Add(new(other, face, HaveOtherColours(other.From, face.To) || HaveOtherColours(other.To, face.From)));
            else
                open[(from, to)] = face;
        }
    }

    /// <summary>Finds the bands, four corners each, and answers how many corners there are.</summary>
    public int Trace(in Eye eye, BandCorner[] corners)
    {
        var count = 0;
        foreach (var (one, other, dividesColours) in edges)
        {
            var to = mesh.Positions[one.From] - eye.Place;
            var seesOne = Vector3.Dot(one.Normal, to) < 0;
            var seesOther = other is { } second && Vector3.Dot(second.Normal, to) < 0;
            if (!(seesOne ? !seesOther || dividesColours : seesOther) || count + 4 > corners.Length)
                continue;
            var seen = seesOne ? one : other!.Value;
            var (from, end) = (mesh.Positions[seen.From], mesh.Positions[seen.To]);
            var outwards = Vector3.Cross(end - from, to);
            var length = outwards.Length();
            if (length < float.Epsilon)
                continue;
            // What the edge stands on may lean towards the viewer, and the band must lie before it.
            var nearer = to * -Lift;
            outwards *= (Vector3.Dot(outwards, mesh.Positions[seen.Inside] - from) > 0 ? -1 : 1) / length;
            corners[count++] = CornerAt(seen.From, nearer, isFaded: false);
            corners[count++] = CornerAt(seen.To, nearer, isFaded: false);
            corners[count++] = CornerAt(seen.To, nearer + (outwards * eye.PixelAt(end)), isFaded: true);
            corners[count++] = CornerAt(seen.From, nearer + (outwards * eye.PixelAt(from)), isFaded: true);
        }
        return count;
    }

    /// <summary>A paint lies on a ship by its texture, which begins anew where one part ends.</summary>
    bool HaveOtherColours(int one, int other) =>
        mesh.Colors[one] != mesh.Colors[other] || (mesh.Texture is { } texture && Vector2.DistanceSquared(texture[one], texture[other]) > Grain);

    BandCorner CornerAt(int corner, Vector3 shift, bool isFaded) => new(
        mesh.Positions[corner] + shift, mesh.Normals[corner], mesh.Texture?[corner] ?? default, Meshes.Pack(mesh.Colors[corner], isFaded ? 1u : 0));

    Place PlaceOf(int corner)
    {
        var at = mesh.Positions[corner] / Grain;
        return new((int)MathF.Round(at.X), (int)MathF.Round(at.Y), (int)MathF.Round(at.Z));
    }
}
