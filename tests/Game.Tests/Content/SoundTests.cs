namespace Quarvel.Corvane.Tests.Content;

public sealed class SoundTests : SceneTest
{
    [Fact]
    public void Lengths_that_animations_follow_are_the_same_without_a_device()
    {
        SoundManager.LoadAudioSystemAsync(null);
        Assert.Equal((0.6f, 0.447f, 1.4f), (SoundManager.PlayReticuleMovementSound(), SoundManager.PlayCounterVariationAlpha(), SoundManager.PlayCounterVariationBeta()));
        Options.GameOptions.enableSound = false;
        Assert.Equal((0.5f, 0.5f), (SoundManager.PlayReticuleMovementSound(), SoundManager.PlayCounterVariationAlpha()));
    }

    [Fact]
    public void What_is_played_is_heard_and_ends()
    {
        Host.Audio.IsHeard = true;
        var loaded = 0;
        SoundManager.LoadAudioSystemAsync(() => loaded++);
        for (var wait = 0; loaded == 0 && wait < 500; wait++)
        {
            Thread.Sleep(10);
            Step();
        }
        Assert.Equal(1, loaded);
        var second = new short[AudioMixer.SampleRate * 2];
        SoundManager.PlayExplosionOnHit();
        Host.Audio.Render(second);
        Assert.InRange(second.Max(), 8000, 32000);
        Host.Audio.Render(second);
        Assert.All(second, static sample => Assert.Equal(0, sample));
        SoundManager.PlayStartSceneMusic();
        Step(seconds: 1);
        Host.Audio.Render(second);
        Assert.Contains(second, static sample => sample > 300);
        SoundManager.StopMusic();
        Host.Audio.Render(second);
        Assert.All(second, static sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void The_catalogue_finds_a_pack_by_what_it_is()
    {
        Assert.Equal(70, SoundPacks.GetSoundPacks().Select(SoundPacks.GetSoundPackShortCode).Distinct().Count());
        var pack = SoundPacks.GetSoundPack("sfx_military_latinamspanish_female")!;
        Assert.Same(pack, SoundPacks.GetSoundPack(SoundPackStyle.Military, SoundPackCountry.Latinamspanish, SoundPackGender.Female));
        Assert.Equal((SoundPackStyle.Military, SoundPackCountry.Latinamspanish, SoundPackGender.Female),
            (SoundPacks.GetSoundPackStyle(pack), SoundPacks.GetSoundPackCountry(pack), SoundPacks.GetSoundPackGender(pack)));
        Assert.Equal((true, false), (SoundPacks.HasDownloadedPack("sfx_default_english"), SoundPacks.HasDownloadedPack("sfx_retro_german")));
    }
}
