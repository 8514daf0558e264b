namespace Quarvel.Corvane.Interface;

/// <summary>Three choices that lead to one sound pack: its manner, who speaks, and in which language. Old machines have one voice only.</summary>
public sealed class SoundpackFilter : Component
{
    const int FlagsInRow = 7;
    const float FlagHeight = 50;
    readonly Dictionary<SoundPackStyle, NormalButton> styles = [];
    readonly Dictionary<SoundPackGender, NormalButton> genders = [];
    readonly Dictionary<SoundPackCountry, SceneObject> countries = [];
    Label textLanguage = null!;

    /// <summary>Raised after each choice.</summary>
    public event Action? OnSoundPacksFilterChanged;

    /// <summary>What the choices lead to.</summary>
    public Record SoundPackForFilter { get; private set; } = SoundPacks.GetActiveSoundpackData();

    SoundPackStyle Style => SoundPacks.GetSoundPackStyle(SoundPackForFilter);
    SoundPackGender Gender => SoundPacks.GetSoundPackGender(SoundPackForFilter);
    SoundPackCountry Country => SoundPacks.GetSoundPackCountry(SoundPackForFilter);

    protected override void Created()
    {
        Owner.Add(new Column { Spacing = 8 });
        Kit.Caption(Owner, "Settings/Manner");
        var row = Kit.Row(Owner, "Styles");
        foreach (var style in Enum.GetValues<SoundPackStyle>())
            styles[style] = Kit.OptionButton(row, $"Custom/soundPackTitle_{style}", () => ChooseStyle(style), name: style.ToString());
        Kit.Caption(Owner, "Settings/Voice");
        row = Kit.Row(Owner, "Genders");
        foreach (var gender in Enum.GetValues<SoundPackGender>())
            genders[gender] = Kit.OptionButton(row, $"Settings/Voice {gender}", () => Choose(Style, Country, gender), name: gender.ToString());
        textLanguage = Kit.Caption(Owner, name: "Language");
        var grid = Kit.Grid(Owner, FlagsInRow, FlagHeight, "Countries");
        foreach (var country in Enum.GetValues<SoundPackCountry>())
            countries[country] = BuildFlag(grid, country);
        UpdateView();
    }

    void ChooseStyle(SoundPackStyle style)
    {
        var gender = style == SoundPackStyle.Retro ? SoundPackGender.Robot : Gender == SoundPackGender.Robot ? SoundPackGender.Male : Gender;
        Choose(style, Country, gender);
    }

    void Choose(SoundPackStyle style, SoundPackCountry country, SoundPackGender gender)
    {
        SoundPackForFilter = SoundPacks.GetSoundPack(style, country, gender) ?? SoundPackForFilter;
        UpdateView();
        OnSoundPacksFilterChanged?.Invoke();
    }

    void UpdateView()
    {
        foreach (var (style, button) in styles)
            button.SetToggleButton(style == Style);
        foreach (var (gender, button) in genders)
        {
            button.SetToggleButton(gender == Gender);
            button.SetEnabled((gender == SoundPackGender.Robot) == (Gender == SoundPackGender.Robot));
        }
        foreach (var (country, flag) in countries)
            Kit.Choose(flag, country == Country);
        textLanguage.Text = Texts.Of("Settings/In {language}", ("language", SoundpackStore.NameOf(Country)));
    }

    SceneObject BuildFlag(SceneObject grid, SoundPackCountry country)
    {
        var tile = Kit.Tray(grid, name: country.ToString());
        Kit.Picture(tile, FlagOf(country), 36, 24, "Flag");
        var button = tile.Add(new Button());
        button.Clicked += () => Choose(Style, country, Gender);
        button.Owner.GetOrAdd<Tooltip>().Text = SoundpackStore.NameOf(country);
        return tile;
    }

    static Image? FlagOf(SoundPackCountry country) =>
        QVHelper.GetLanguageFlag(SoundPacks.GetSoundPackCountryCode(SoundPacks.GetSoundPack(SoundPackStyle.Default, country, SoundPackGender.Male)!));
}
