namespace Quarvel.Corvane;

/// <summary>Plays what the composer writes, in a hall. A phrase is written when the one before it comes to its end.</summary>
sealed class Performance : IMusic
{
    const int Most = 1024;
    const float HallSize = 3.1f;
    const float HallSeconds = 4.5f;
    readonly Composer composer;
    readonly float loudness;
    readonly Hall hall = new(HallSize, HallSeconds, clarity: 0.35f);
    readonly List<Cue> waiting = [];
    readonly List<Cue> sounding = [];
    readonly float[] alone = new float[Most];
    readonly float[] left = new float[Most], right = new float[Most], leftHall = new float[Most], rightHall = new float[Most];
    long now;
    long written;

    public Performance(Piece piece, uint seed)
    {
        composer = new Composer(piece, seed);
        loudness = piece.Loudness;
        Write();
    }

    public void MixInto(Span<float> stereo)
    {
        for (; stereo.Length > Most * 2; stereo = stereo[(Most * 2)..])
            PlayPart(stereo[..(Most * 2)]);
        PlayPart(stereo);
    }

    void PlayPart(Span<float> stereo)
    {
        var frames = stereo.Length / 2;
        while (written < now + frames)
            Write();
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            if (FrameOf(waiting[i]) >= now + frames)
                continue;
            sounding.Add(waiting[i]);
            waiting.RemoveAt(i);
        }
        foreach (var plane in (ReadOnlySpan<float[]>)[left, right, leftHall, rightHall])
            plane.AsSpan(0, frames).Clear();
        for (var i = sounding.Count - 1; i >= 0; i--)
        {
            if (!Play(sounding[i], frames))
                sounding.RemoveAt(i);
        }
        for (var i = 0; i < frames; i++)
        {
            var (a, b) = hall.Answer(leftHall[i], rightHall[i]);
            stereo[i * 2] += (left[i] + a) * loudness;
            stereo[(i * 2) + 1] += (right[i] + b) * loudness;
        }
        now += frames;
    }

    void Write()
    {
        waiting.AddRange(composer.WritePhrase(written / (float)Wave.Rate));
        written += (long)(composer.PhraseSeconds * Wave.Rate);
    }

    bool Play(Cue cue, int frames)
    {
        var from = (int)Math.Max(0, FrameOf(cue) - now);
        var part = alone.AsSpan(0, frames - from);
        part.Clear();
        var goesOn = cue.Note.MixInto(part);
        var (toLeft, toRight) = (MathF.Sqrt((1 - cue.Side) / 2), MathF.Sqrt((1 + cue.Side) / 2));
        Planes.Add(part, toLeft, left.AsSpan(from));
        Planes.Add(part, toRight, right.AsSpan(from));
        Planes.Add(part, toLeft * cue.Space, leftHall.AsSpan(from));
        Planes.Add(part, toRight * cue.Space, rightHall.AsSpan(from));
        return goesOn;
    }

    static long FrameOf(Cue cue) => (long)(cue.At * Wave.Rate);
}
