namespace Quarvel.Corvane;

sealed partial class Composer
{
    /// <summary>The steps over the root of which the harp's figures are made.</summary>
    static readonly int[][] figures = [[0, 4, 7, 9, 11, 9, 7, 4], [0, 4, 9, 7, 4, 7, 11, 7], [0, 7, 4, 9, 7, 11, 9, 4], [0, 4, 7, 11, 14, 11, 7, 4]];

    void WriteChord(int root, int beat, float part)
    {
        // A phrase breathes: it grows towards its middle.
        var breath = 0.8f + (0.3f * MathF.Sin(part * MathF.PI));
        var seconds = ChordBeats * piece.Beat;
        LeadVoices(root);
        if (Plays(Band.Strings | Band.Choir))
            WriteHarmony(beat, seconds, breath);
        if (Plays(Band.Bass))
            Play(Orchestra.Cello(Low(root), 0.056f * breath, seconds - 0.8f, Seed()), beat, 0.15f, 0.35f);
        if (Plays(Band.Harp))
            WriteHarp(root, beat, breath);
        if (Plays(Band.Pulse))
            WritePulse(root, beat, part);
        if (Plays(Band.Drum))
            WriteDrum(root, beat);
    }

    /// <summary>Each voice goes to the nearest note of the new chord that no other has, so that chords are whole and flow into each other.</summary>
    void LeadVoices(int root)
    {
        var taken = new List<float>();
        for (var i = 0; i < voices.Length; i++)
        {
            var (from, best) = (voices[i], float.MaxValue);
            for (var step = root - Steps; step <= root + (3 * Steps); step++)
            {
                var candidate = KeyOf(step);
                if (IsInChord(step, root) && !taken.Contains(candidate % 12) && candidate > piece.Key + 3 &&
                    MathF.Abs(candidate - from) < MathF.Abs(best - from))
                    best = candidate;
            }
            voices[i] = best;
            taken.Add(best % 12);
        }
    }

    /// <summary>Two groups of players, left and right, are not quite in tune: that makes the sound wide.</summary>
    void WriteHarmony(int beat, float seconds, float breath)
    {
        for (var i = 0; i < voices.Length; i++)
        {
            foreach (var side in (ReadOnlySpan<float>)[-0.75f, 0.75f])
            {
                if (Plays(Band.Strings))
                    Play(Orchestra.Strings(voices[i], 0.022f * breath, seconds, Seed()), beat, side, 0.4f);
                if (Plays(Band.Choir))
                    Play(Orchestra.Choir(voices[i], 0.015f * breath, seconds - 0.4f, Seed()), beat, -side * 0.6f, 0.7f);
            }
        }
    }

    void WriteHarp(int root, int beat, float breath)
    {
        var figure = grain.Pick(figures);
        for (var i = 0; i < ChordBeats * 2; i++)
        {
            // The first note carries the chord; of the others many are left out.
            if (i > 0 && grain.Between(0, 1) > (i % 2 == 0 ? 0.75f : 0.45f))
                continue;
            var strength = (i % 8 == 0 ? 0.08f : grain.Between(0.03f, 0.06f)) * breath;
            Play(Orchestra.Harp(KeyOf(root + figure[i % figure.Length]), strength), beat + (i / 2f), -0.35f + (i % 8 * 0.08f), 0.45f);
        }
    }

    /// <summary>A heartbeat in the engine room, three in a bar, which comes nearer and goes away again.</summary>
    void WritePulse(int root, int beat, float part)
    {
        for (var i = 0; i < ChordBeats * 2; i++)
        {
            if (i % 8 is not (0 or 3 or 6))
                continue;
            var near = 0.55f + (0.45f * MathF.Sin((part + (i / (float)(ChordBeats * 2) / 4)) * MathF.PI));
            var strength = i % 8 == 0 ? 0.32f : 0.19f;
            Play(Orchestra.MutedBass(Low(root) + (i % 8 == 6 ? 7 : 0), strength * near), beat + (i / 2f), i % 2 == 0 ? -0.12f : 0.12f, 0.16f);
        }
    }

    void WriteDrum(int root, int beat)
    {
        Play(Orchestra.Timpani(Low(root), 0.17f), beat, 0.3f, 0.5f);
        if (grain.Between(0, 1) < 0.4f)
            return;
        for (var i = 0; i < 3; i++)
            Play(Orchestra.Timpani(Low(root), 0.05f + (i * 0.02f)), beat + ChordBeats - 1.5f + (i * 0.5f), 0.3f, 0.5f);
    }

    /// <summary>A melody over the first half; often somebody answers in the second.</summary>
    void WriteTheme(int[] journey)
    {
        if (!Plays(Band.HarpTheme | Band.CelloTheme | Band.HornTheme | Band.ConcertinaTheme))
            return;
        const int half = ChordBeats * 2;
        WriteMelody(NextTheme(), journey, 0, 1);
        if (grain.Between(0, 1) < 0.7f)
            WriteMelody(NextTheme(), journey, half, 0.8f);
    }

    (int Step, float Beats)[] NextTheme() => piece.Themes[theme = Other(theme, piece.Themes.Length)];

    void WriteMelody((int Step, float Beats)[] melody, int[] journey, float beat, float strength)
    {
        var last = melody[0].Step;
        foreach (var (step, beats) in melody)
        {
            var root = journey[Math.Min(journey.Length - 1, (int)(beat / ChordBeats))];
            last = beats >= 2 ? Fit(step, root, last) : step;
            Sing(KeyOf(last), beats * piece.Beat, beat, strength);
            beat += beats;
        }
    }

    /// <summary>
    /// A long note belongs to the chord below it; one that does not gives way to the neighbour that the melody reaches more easily.
    /// </summary>
    static int Fit(int step, int root, int last)
    {
        if (IsInChord(step, root))
            return step;
        var (below, above) = (IsInChord(step - 1, root), IsInChord(step + 1, root));
        return below && (!above || last < step) ? step - 1 : step + 1;
    }

    static bool IsInChord(int step, int root) => (((step - root) % Steps) + Steps) % Steps is 0 or 2 or 4;

    void Sing(float note, float seconds, float beat, float strength)
    {
        if (Plays(Band.HarpTheme))
            Play(Orchestra.Celesta(note + 12, 0.1f * strength), beat, 0.2f, 0.6f);
        if (Plays(Band.CelloTheme))
            Play(Orchestra.Cello(note, 0.075f * strength, seconds - 0.25f, Seed()), beat, 0.25f, 0.45f);
        if (Plays(Band.HornTheme))
            Play(Orchestra.Horn(note, 0.07f * strength, seconds - 0.3f, Seed()), beat, -0.3f, 0.35f);
        if (Plays(Band.ConcertinaTheme))
            Play(Orchestra.Concertina(note + 12, 0.065f * strength, seconds - 0.1f, Seed()), beat, 0.1f, 0.5f);
    }

    void WriteSurf()
    {
        for (var (at, side) = (0f, 0.7f); at < PhraseSeconds; at += grain.Between(5, 8), side = -side)
            Play(new SurfNote(grain.Between(9, 13), grain.Between(0.1f, 0.2f), Seed()), at / piece.Beat, side * grain.Between(0.4f, 1), 0.15f);
    }

    /// <summary>Somewhere out there, twice in a phrase.</summary>
    void WriteSonar()
    {
        foreach (var bar in (ReadOnlySpan<int>)[1, 5])
            Play(Orchestra.Sonar(key + 31, 0.06f), (bar * BeatsPerBar) + grain.Below(4), grain.Between(-0.8f, 0.8f), 1.6f);
    }

    /// <summary>The root in the octave from the deep D on; below it small speakers have nothing to say.</summary>
    float Low(int root)
    {
        const float lowest = 38;
        return lowest + ((KeyOf(root) - lowest + 24) % 12);
    }
}
