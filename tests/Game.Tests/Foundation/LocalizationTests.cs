using System.Globalization;

namespace Quarvel.Corvane.Tests.Foundation;

public sealed class LocalizationTests : GameTest
{
    [Fact]
    public void A_missing_term_shows_its_key_but_gives_nothing_to_fill()
    {
        Assert.Equal("Germany", QVHelper.GetCountryName("DE"));
        ExpectError("Test/Kraken");
        ExpectError("Test/x {count}");
        Assert.Equal("Kraken", QVHelper.GetLocalizedString("Kraken", "Test"));
        Assert.Null(QVHelper.GetLocalizedString("x {count}", new Dictionary<string, string?> { ["{count}"] = "3" }, "Test"));
        Assert.Equal(["There is no text \"Test/Kraken\" in any Test.json of Texts/English.", "There is no text \"Test/x {count}\" in any Test.json of Texts/English."], Said);
    }

    [Fact]
    public void Placeholders_are_filled()
    {
        var date = new Dictionary<string, string?> { ["{month}"] = "May", ["{year}"] = null };
        Assert.Equal("May ", QVHelper.GetLocalizedString("dateFormat_month_year", date, "Custom"));
        Assert.Equal(["-", "1 turn", "12 turns"], new[] { 0, 1, 12 }.Select(QVHelper.GetTurnsDurationFormat));
        Assert.Equal("<color=#E8760CFF>", QVHelper.GetColorTagRepresentation(ColorPalette.SecondColor));
    }

    [Fact]
    public void A_text_shows_its_figures_and_never_obeys_what_a_player_typed()
    {
        ExpectError("Test/{name}");
        var text = Texts.Of("Test/{name}: {count}, {part}, {sign}", ("name", "<b>Ann"), ("count", 1234), ("part", 0.5f), ("sign", new RichText("<b>!</b>")));
        Assert.Equal("<b>Ann: 1,234, 0.5, !", Markup.Strip(text));
        Assert.Equal("{count: chooses the rules", Texts.Of("{name} chooses the rules", ("name", "{count:"), ("count", 3)));
    }

    [Theory]
    [InlineData("en", "sv-SE", "1,234,567", "1,234.5", "90 s", "12.5%", "4d 11h")]
    [InlineData("de", "en-US", "1.234.567", "1.234,5", "90 s", "12,5 %", "4 d 11 h")]
    [InlineData("es", "es-MX", "1,234,567", "1,234.5", "90 s", "12.5 %", "4 d 11 h")]
    [InlineData("ru", "de-DE", "1 234 567", "1 234,5", "90 с", "12,5 %", "4 д 11 ч")]
    public void A_person_reads_figures_in_the_chosen_language_as_in_his_region(
        string language, string system, string points, string average, string timer, string percent, string left)
    {
        Localization.SystemLanguage = CultureInfo.GetCultureInfo(system);
        Localization.Choose(language);
        string[] shown =
        [
            QVHelper.GetScoreFormat(1_234_567), QVHelper.GetScoreFormat(1234.5f), QVHelper.GetTimerFormat(90), QVHelper.GetPercentFormat(12.5f, "N1"),
            Figures.WriteTime(new TimeSpan(4, 11, 59, 0)),
        ];
        Assert.Equal([points, average, timer, percent, left], shown.Select(static text => text.Replace('\u00a0', ' ')));
    }

    [Theory]
    [InlineData("en", 1, "1 ship")]
    [InlineData("en", 0, "0 ships")]
    [InlineData("fr", 0, "0 navire")]
    [InlineData("ru", 21, "21 корабль")]
    [InlineData("ru", 3, "3 корабля")]
    [InlineData("ru", 12, "12 кораблей")]
    public void Words_follow_their_number(string language, int count, string text)
    {
        Localization.Choose(language);
        Assert.Equal(text, Texts.Of("{count} ships", ("count", count)));
        Assert.Equal(text, Markup.Strip(Texts.Of("{count} ships", ("count", new RichText($"<color=#102030FF>{count}</color>")))));
    }

    [Fact]
    public void Texts_with_figures_show_them_as_they_are_now()
    {
        BlueprintBoost.BlueprintsAdsBoostCount = 4;
        Assert.Equal("Find 10 more blueprints in each of the next 4 gold boxes.", Write(LocalizationExtensionType.BoosterDescription).Text);
        Assert.Equal("× <color=#FFFFFFFF>4</color>", Write(LocalizationExtensionType.BoosterCount, Rgba.White).Text);
        foreach (var type in Enum.GetValues<LocalizationExtensionType>())
            Assert.NotEmpty(Write(type).Text);
        Assert.Equal("NA", Write((LocalizationExtensionType)99).Text);
        Assert.Empty(Said);

        var tickets = Write(LocalizationExtensionType.FreeEventTicketsDailyVideoWatchedDescription);
        RewardedVideoReward.DailyAwardedBattleRatedGameTicketsCounter = 2;
        RewardedVideoReward.RaiseOnCurrencyAwarded(CurrencyType.Gold);
        Assert.Equal("0 of 5 videos watched today", tickets.Text);
        RewardedVideoReward.RaiseOnCurrencyAwarded(CurrencyType.BattleRatedGameTickets);
        Assert.Equal("2 of 5 videos watched today", tickets.Text);

        static Label Write(LocalizationExtensionType type, Rgba? color = null)
        {
            var holder = new SceneObject();
            var label = holder.Add(new Label());
            holder.Add(new LocalizationExtension { LocalizationType = type, TargetText = label, TagColor = color });
            return label;
        }
    }

    [Fact]
    public void Figures_replace_their_keys_in_a_label()
    {
        (QuickMatchSettings.CurrentRankedQMGames, QuickMatchSettings.MAXRankedQMGames) = (3, 10);
        var label = new SceneObject().Add(new Label { Text = "CUR/MAX, CUR" });
        label.Owner.Add(new LocalizationReplacer
        {
            Replacements = [("CUR", LocalizationReplacementType.CurrentRankedGamesCount), ("MAX", LocalizationReplacementType.MaxRankedGamesCount),
                ("/", default)],
        });
        Step();
        Assert.Equal("3/10, 3", label.Text);
        QuickMatchSettings.CurrentRankedQMGames = 4;
        label.Text = "CUR!";
        Step();
        Assert.Equal("4!", label.Text);
    }

    [Fact]
    public void Every_hint_has_words()
    {
        foreach (var key in Hints.GeneralHelp)
            Assert.NotEqual(key, QVHelper.GetLocalizedString(key, "Social"));
        Assert.NotEmpty(Hints.GetRandomHelp());
    }
}
