namespace Quarvel.Corvane.Tests.Content;

/// <summary>Nobody listens to a build: these figures tell whether the sounds are still sound.</summary>
public sealed class SoundRecipeTests : GameTest
{
    readonly SoundSet sounds;

    public SoundRecipeTests()
    {
        SoundManager.LoadAudioSystemAsync(null);
        StepUntil(() => Host.Audio.Set is not null, 1, "there are sounds");
        sounds = Host.Audio.Set!;
    }

    [Fact]
    public void All_effects_are_heard_and_none_is_cut_or_clicks()
    {
        sounds.Prepare();
        var effects = sounds.Groups.Where(static group => group.Bus.Name == "Effects").ToList();
        Assert.Equal(28, effects.Count);
        var faults = effects.SelectMany(static group => group.Takes).SelectMany(FindFaults);
        Assert.Empty(faults);
        Assert.InRange(effects.SelectMany(static group => group.Takes).Sum(static clip => clip.Samples.Length * sizeof(short)), 1, 40_000_000);
        // Takes are there to differ.
        Assert.All(effects,
            static group => Assert.DoesNotContain(group.Takes.Skip(1), take => take.Samples.AsSpan().SequenceEqual(group.Takes[0].Samples)));
    }

    [Fact]
    public void Chimes_have_rung_out_when_they_end() => Assert.All(["Telegraph_Bell", "Transition_5", "BlueprintFound", "AlarmYourTurn"], name =>
    {
        var chime = sounds.FindGroup(name)!.Takes[0];
        // The last tenth of a second fades in any case.
        var tenth = chime.SampleRate / 10 * chime.Channels;
        Assert.InRange(chime.Samples[^(2 * tenth)..^tenth].Max(), 0, chime.Samples.Max() / 6);
    });

    static IEnumerable<string> FindFaults(SoundClip clip)
    {
        var samples = clip.Samples;
        var peak = samples.Max(static sample => Math.Abs((int)sample));
        if (clip.Length != TimeSpan.FromSeconds(samples.Length / clip.Channels / (double)clip.SampleRate))
            yield return $"{clip.Name} is not as long as it says.";
        if (peak is < 1000 or > 32000)
            yield return $"{clip.Name} has its peak at {peak}.";
        if (Math.Abs((int)samples[0]) > 400 || Math.Abs((int)samples[^1]) > 40)
            yield return $"{clip.Name} does not begin and end in silence.";
        if (Math.Abs(samples.Average(static sample => (double)sample)) > 100)
            yield return $"{clip.Name} leans to one side.";
    }

    [Theory]
    [InlineData("Title")]
    [InlineData("Game")]
    [InlineData("EndScreen")]
    public void Music_begins_at_once_and_keeps_below_the_effects(string playlist)
    {
        Host.Audio.IsHeard = true;
        Host.Audio.StartPlaylist(playlist);
        // Longer than a phrase, so that a second one is written.
        var seconds = new short[AudioMixer.SampleRate * 2 * 5];
        for (var part = 0; part < 8; part++)
        {
            Host.Audio.Render(seconds);
            Assert.InRange(seconds.Max(), 1000, 26000);
            Assert.InRange(Math.Sqrt(seconds.Average(static sample => (double)sample * sample)), 200, 5000);
        }
    }
}
