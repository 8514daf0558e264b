namespace Quarvel.Corvane;

/// <summary>Turns recorded lines into sounds in the manner of a pack: plain, over the ship's intercom, or out of an old machine.</summary>
static class VoiceSounds
{
    const float Loudness = -15;

    /// <summary>The end of a sound fades, which must not swallow a word's.</summary>
    const float Fade = 0.1f;

    public static AudioGroup ToGroup(IGrouping<string, VoiceLine> takes, AudioBus bus, SoundPackStyle style)
    {
        VoiceLine[] lines = [.. takes];
        return new AudioGroup(takes.Key, bus, [.. lines.Select((line, take) =>
            new SoundRecipe(takes.Key, line.Seconds + Fade, Loudness, _ => Speak(line, style)).ToClip(take))]);
    }

    static Wave Speak(VoiceLine line, SoundPackStyle style)
    {
        var voice = Wave.Of(line.Decode());
        return style switch
        {
            SoundPackStyle.Military =>
                voice.Above(450).Below(2800).Driven(6).With(Wave.Noise(line.Seconds, 1).Band(1800, 0.6f), 0.03f).Swelling(0.02f, 0.02f),
            // The high part carries the consonants, without which square waves are only a buzz.
            SoundPackStyle.Retro => voice.Above(500).Squared().Below(3500),
            _ => voice,
        };
    }
}
