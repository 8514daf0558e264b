namespace Brinewake.Engine;

/// <summary>
/// A sound under one name, in several takes that follow each other, so that what comes often never sounds the same twice in a row.
/// They follow no dice: a match that is played again from its seed goes the same way with and without sound.
/// </summary>
public sealed class AudioGroup(string name, AudioBus bus, IReadOnlyList<SoundClip> takes)
{
    const double GoldenPart = 0.6180339887;

    public string Name => name;
    public AudioBus Bus => bus;
    public IReadOnlyList<SoundClip> Takes => takes;
    public float Volume { get; init; } = 1;

    /// <summary>How often the group has played.</summary>
    public int Played { get; private set; }

    /// <summary>How fast the takes play, as a factor.</summary>
    public float Pitch { get; init; } = 1;

    /// <summary>How far the pitch strays to both sides from one time to the next, as a part of it.</summary>
    public float Sway { get; init; }

    /// <summary>Plays the next take. A group without takes plays nothing.</summary>
    public PlayResult Play(float pitch = 1)
    {
        if (takes.Count == 0)
            return default;
        var take = takes[Played % takes.Count];
        var stray = Sway * (float)((Played * GoldenPart % 1 * 2) - 1);
        Played++;
        Host.Current.Audio.Play(take, bus, Volume, Pitch * pitch * (1 + stray));
        return new PlayResult(take);
    }
}
