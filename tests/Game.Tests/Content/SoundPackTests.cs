namespace Quarvel.Corvane.Tests.Content;

public sealed class SoundPackTests : GameTest
{
    [Theory]
    [InlineData("sfx_default_english", SoundPackStyle.Default, SoundPackCountry.English, SoundPackGender.Male, "EN")]
    [InlineData("sfx_military_latinamspanish_female", SoundPackStyle.Military, SoundPackCountry.Latinamspanish, SoundPackGender.Female, "MX")]
    [InlineData("sfx_retro_british", SoundPackStyle.Retro, SoundPackCountry.British, SoundPackGender.Robot, "EN-UK")]
    public void A_pack_is_found_by_what_it_is(string code, SoundPackStyle style, SoundPackCountry country, SoundPackGender gender, string language)
    {
        var pack = SoundPacks.GetSoundPack(code)!;
        Assert.Same(pack, SoundPacks.GetSoundPack(style, country, gender));
        Assert.Equal((style, country, gender, language),
            (SoundPacks.GetSoundPackStyle(pack), SoundPacks.GetSoundPackCountry(pack),
            SoundPacks.GetSoundPackGender(pack), SoundPacks.GetSoundPackCountryCode(pack)));
        Assert.NotEqual("NA", SoundPacks.GetSoundPackName(pack));
        Assert.InRange(SoundPacks.GetSoundPackPreviewClip(pack)!.Length.TotalSeconds, 2, 6);
    }

    [Fact]
    public void The_catalogue_holds_five_packs_for_each_language_and_remembers_the_chosen_one()
    {
        var packs = SoundPacks.GetSoundPacks();
        Assert.Equal(70, packs.Select(SoundPacks.GetSoundPackShortCode).Distinct().Count());
        Assert.Equal(("sfx_default_english", "sfx_retro_vietnamese"), (SoundPacks.GetSoundPackShortCode(packs[0]), SoundPacks.GetSoundPackShortCode(packs[^1])));
        Assert.True(SoundPacks.SelectedSoundPackIsDefault);
        SoundPacks.SetActiveSoundpack(packs[7]);
        RestartProcess(saves: true);
        Assert.Equal("sfx_military_british", SoundPacks.GetSoundPackShortCode(SoundPacks.GetActiveSoundpackData()));
        SoundPacks.SetActiveSoundpack("sfx_unknown");
        Assert.Equal("sfx_default_english", SoundPacks.GetSoundPackShortCode(SoundPacks.GetActiveSoundpackData()));
    }

    [Fact]
    public void A_pack_is_here_once_both_its_files_are()
    {
        Assert.True(SoundPacks.HasDownloadedPack("sfx_default_english"));
        ContentStore.Current.Write("sfx_military_german", "Feuer!"u8);
        Assert.False(SoundPacks.HasLanguagePackDownloaded("de"));
        ContentStore.Current.Save(ContentFile.Of("sfx_military_german", "", "Feuer!"u8), "Feuer!"u8.ToArray());
        Assert.True(SoundPacks.HasLanguagePackDownloaded("de"));
        Assert.Equal("sfx_military_german", SoundPacks.GetSoundPackShortCode(SoundPacks.GetDownloadedSoundPackForCountry(SoundPackCountry.German)!));
        Assert.Equal((true, false), (SoundPacks.HasLanguagePackDownloaded("EN"), SoundPacks.HasLanguagePackDownloaded("en")));
    }

    [Theory]
    [InlineData("sfx_default_english")]
    [InlineData("sfx_default_english_female", "sfx_default_english_female")]
    [InlineData("sfx_retro_turkish", "sfx_retro_turkish")]
    public void All_packs_but_the_built_in_one_are_downloaded(string code, params string[] labels) =>
        Assert.Equal(labels, SoundPacks.GetContentLabelsForDependencies(code));

    [Theory]
    [InlineData("mx", "sfx_default_english")]
    [InlineData("en-uk", "sfx_default_british")]
    [InlineData("PT", "sfx_default_portuguese")]
    [InlineData("xx", "sfx_default_english")]
    public void A_language_has_a_pack_to_begin_with(string language, string code) =>
        Assert.Equal(code, SoundPacks.GetDefaultSoundPackShortCodeForLanguage(language));
}
