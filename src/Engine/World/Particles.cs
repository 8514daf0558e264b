using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// Small pictures that fly, grow and fade: smoke, spray, sparks. They live in the world or on their <see cref="Ground"/>, whatever their
/// object does.
/// </summary>
public sealed class Particles : WorldVisual
{
    Particle[] all = [];
    int alive;
    float owed;
    TimeSpan playedFor;
    bool isPlaying;
    Ground? ground;

    record struct Particle(Vector3 Position, Vector3 Speed, float Age, float Life, float Size, float Angle, float Spin, float Shade);

    public Image? Image { get; init; }
    public Blend Blend { get; init; } = Blend.Alpha;

    /// <summary>How many come at once when it is played.</summary>
    public int Burst { get; init; }

    /// <summary>How many come each second while it plays.</summary>
    public float Rate { get; set; }

    /// <summary>How long it gives off particles; 0 goes on until it is stopped.</summary>
    public float Seconds { get; init; }
    public int Most { get; init; } = 200;
    public (float Min, float Max) Life { get; init; } = (0.5f, 1);
    public (float Min, float Max) Size { get; init; } = (0.2f, 0.4f);
    public (float Min, float Max) Speed { get; init; } = (0.5f, 1);

    /// <summary>The way that they fly, in the object's own frame, and how far they stray from it in degrees.</summary>
    public Vector3 Direction { get; init; } = Vector3.UnitY;
    public float Spread { get; init; } = 180;

    /// <summary>The ball around the object in which they begin.</summary>
    public float Radius { get; init; }

    /// <summary>Gravity, wind or buoyancy in the world.</summary>
    public Vector3 Pull { get; init; }

    /// <summary>The part of their speed that they lose each second.</summary>
    public float Drag { get; init; }
    public float SpinSpeed { get; init; }

    /// <summary>Whether they lie beside each other in the x-y plane, whose ground would cut off whatever faces a viewer beside it.</summary>
    public bool IsFlat { get; init; }

    /// <summary>Size as a factor over their life, from 0 to 1.</summary>
    public Func<float, float> Growth { get; init; } = static _ => 1;
    public Func<float, Rgba> Color { get; init; } = static age => Rgba.White.WithAlpha(1 - age);

    /// <summary>Whether it begins by itself when it is switched on.</summary>
    public bool PlaysAtOnce { get; init; } = true;
    public bool IsAlive => isPlaying || alive > 0;

    public void Play()
    {
        isPlaying = Rate > 0;
        playedFor = TimeSpan.Zero;
        owed = 0;
        for (var i = 0; i < Burst; i++)
            Emit();
    }

    public void Stop() => isPlaying = false;

    public void Clear() => (isPlaying, alive) = (false, 0);

    protected override void Enabled()
    {
        base.Enabled();
        ground = Owner.GetInParents<Ground>();
        if (PlaysAtOnce)
            Play();
    }

    protected override void Disabled()
    {
        base.Disabled();
        Clear();
    }

    protected override void Frame()
    {
        var seconds = Host.Current.Clock.DeltaSeconds;
        // What burns or foams all the time is slow; a burst is not.
        if (Burst > 0 && alive > 0)
            Host.Current.Pace.Hurry();
        for (var i = alive - 1; i >= 0; i--)
        {
            ref var particle = ref all[i];
            particle.Age += seconds / particle.Life;
            if (particle.Age >= 1)
            {
                all[i] = all[--alive];
                continue;
            }
            particle.Speed += Pull * seconds;
            particle.Speed *= Math.Max(0, 1 - (Drag * seconds));
            particle.Position += particle.Speed * seconds;
            particle.Angle += particle.Spin * seconds;
        }
        if (!isPlaying)
            return;
        playedFor += Host.Current.Clock.Delta;
        if (Seconds > 0 && playedFor.TotalSeconds > Seconds)
        {
            isPlaying = false;
            return;
        }
        for (owed += Rate * seconds; owed >= 1; owed--)
            Emit();
    }

    protected internal override void Paint(WorldPainter painter)
    {
        Span<WorldVertex> corners = stackalloc WorldVertex[4 * 32];
        var (origin, scale) = (Origin, Scale);
        var (across, along) = IsFlat ? (Vector3.UnitX, Vector3.UnitY) : (painter.Right, painter.Up);
        var used = 0;
        for (var i = 0; i < alive; i++)
        {
            ref var particle = ref all[i];
            var shade = Color(particle.Age);
            var color = new Rgba(shade.R * particle.Shade, shade.G * particle.Shade, shade.B * particle.Shade, shade.A);
            var (sin, cos) = MathF.SinCos(particle.Angle);
            var half = particle.Size * Growth(particle.Age) * scale / 2;
            var right = ((across * cos) + (along * sin)) * half;
            var up = ((along * cos) - (across * sin)) * half;
            var at = origin + (particle.Position * scale);
            corners[used++] = new WorldVertex(at - right - up, new Vector2(0, 1), color);
            corners[used++] = new WorldVertex(at - right + up, new Vector2(0, 0), color);
            corners[used++] = new WorldVertex(at + right + up, new Vector2(1, 0), color);
            corners[used++] = new WorldVertex(at + right - up, new Vector2(1, 1), color);
            if (used < corners.Length)
                continue;
            painter.Quads(corners, Image, Blend);
            used = 0;
        }
        if (used > 0)
            painter.Quads(corners[..used], Image, Blend);
    }

    Vector3 Origin => ground?.Pose.WorldPosition ?? default;

    /// <summary>A board may become smaller while it burns.</summary>
    float Scale => ground is null ? 1 : Vector3.TransformNormal(Vector3.UnitX, ground.Pose.World).Length();

    void Emit()
    {
        if (alive >= Most)
            return;
        if (alive == all.Length)
            Array.Resize(ref all, Math.Min(Most, Math.Max(16, all.Length * 2)));
        var chance = Host.Current.Chance;
        var place = Pose.World;
        var way = Vector3.Normalize(Vector3.TransformNormal(Stray(Vector3.Normalize(Direction), chance), place));
        var beside = Stray(Vector3.UnitY, chance, 180) * (Radius * chance.Range(0f, 1f));
        if (IsFlat)
            way.Z = beside.Z = 0;
        all[alive++] = new Particle(
            ((place.Translation - Origin) / Scale) + beside,
            way * chance.Range(Speed.Min, Speed.Max), 0, chance.Range(Life.Min, Life.Max), chance.Range(Size.Min, Size.Max),
            SpinSpeed == 0 ? 0 : chance.Range(0, MathF.Tau), chance.Range(-SpinSpeed, SpinSpeed), chance.Range(0.85f, 1f));
    }

    Vector3 Stray(Vector3 way, Chance chance) => Stray(way, chance, Spread);

    static Vector3 Stray(Vector3 way, Chance chance, float degrees)
    {
        if (degrees <= 0)
            return way;
        var cos = chance.Range(MathF.Cos(degrees * MathF.PI / 180), 1f);
        var sin = MathF.Sqrt(Math.Max(0, 1 - (cos * cos)));
        var (sinTurn, cosTurn) = MathF.SinCos(chance.Range(0, MathF.Tau));
        var side = Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.X) > 0.9f ? Vector3.UnitY : Vector3.UnitX));
        return (way * cos) + (((side * cosTurn) + (Vector3.Cross(way, side) * sinTurn)) * sin);
    }
}
