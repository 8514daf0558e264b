namespace Quarvel.Corvane;

/// <summary>
/// Composes while it plays: each bar is written shortly before it is heard, from the piece's chords and scale. So the music lasts as long
/// as the game and never comes to a seam.
/// </summary>
sealed class MusicPlayer : Singleton<MusicPlayer>
{
    const int BeatsPerBar = 4;
    const float Ahead = 0.5f;
    Playlist? playing;
    long nextBar;
    int bar;
    int note;

    public SoundPack? Pack { get; set; }
    public string? Playing => playing?.Name;

    public void Play(Playlist? playlist)
    {
        if (playlist?.Name == playing?.Name)
            return;
        if (Pack is { } pack)
            Host.Current.Audio.Stop(pack.Music);
        (playing, bar, note, nextBar) = (playlist, 0, 3, 0);
    }

    protected override void Frame()
    {
        var audio = Host.Current.Audio;
        if (playing is not { } piece || Pack is not { } pack || !audio.IsHeard)
            return;
        // After a pause of the device the music goes on from now.
        nextBar = Math.Max(nextBar, audio.Played);
        if (nextBar - audio.Played > Ahead * AudioMixer.SampleRate)
            return;
        Write(piece, pack, (int)(nextBar - audio.Played));
        nextBar += (long)(piece.BarSeconds * AudioMixer.SampleRate);
        bar++;
    }

    void Write(Playlist piece, SoundPack pack, int start)
    {
        var (chance, band) = (Host.Current.Chance, pack.Orchestra);
        var chord = piece.Chords[bar / 2 % piece.Chords.Length];
        // A pad outlasts its bar, so that one flows into the next.
        for (var i = 0; i < chord.Length; i++)
            Sound(band.Pad, 0.15f, chord[i] - (i == 0 ? 12 : 0), 0, (i - 1) * 0.4f);
        if (bar % 4 == 1)
            Sound(band.Surf, 0.12f, 0, 0, chance.Range(-0.5f, 0.5f));
        if (chance.Percent(piece.Horns))
            Sound(band.Horn, 0.11f, chord[chance.Range(0, chord.Length)], 2, -0.25f);
        for (var beat = 0; beat < BeatsPerBar; beat++)
        {
            if (chance.Percent(piece.Melody))
            {
                // The melody walks in small steps and keeps to the scale.
                note = Math.Clamp(note + chance.Range(-2, 3), 0, piece.Scale.Length - 1);
                Sound(band.Bell, chance.Range(0.07f, 0.14f), piece.Scale[note] - 12, beat + (chance.Percent(25) ? 0.5f : 0), chance.Range(-0.5f, 0.5f));
            }
            if (chance.Percent(piece.Drums) && beat is 0 or 2)
                Sound(band.Drum, 0.3f, 0, beat, 0);
            if (chance.Percent(piece.Pulse))
            {
                Sound(band.Pulse, 0.16f, chord[0], beat, 0.1f);
                Sound(band.Pulse, 0.09f, chord[0], beat + 0.5f, -0.1f);
            }
        }

        void Sound(SoundClip clip, float volume, int halfSteps, float beat, float pan) => Host.Current.Audio.Play(
            clip, pack.Music, volume * piece.Loudness * 2, Orchestra.Pitch(halfSteps), pan, start + (int)(beat * piece.BarSeconds / BeatsPerBar * AudioMixer.SampleRate));
    }
}
