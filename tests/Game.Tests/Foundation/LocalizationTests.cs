using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Quarvel.Corvane.Tests.Foundation;

public sealed partial class LocalizationTests : SceneTest
{
    [Fact]
    public void A_missing_term_shows_its_key_but_gives_nothing_to_fill()
    {
        Assert.Equal("Germany", QVHelper.GetCountryName("DE"));
        Assert.Equal("Kraken", QVHelper.GetLocalizedString("Kraken", "Test"));
        Assert.Null(QVHelper.GetLocalizedString("x {count}", new Dictionary<string, string?> { ["{count}"] = "3" }, "Test"));
        Assert.Equal(["Missing text: Test/Kraken", "Missing text: Test/x {count}"], Said);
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
    public void A_person_reads_numbers_as_at_home()
    {
        Assert.Equal(
            ["1.234.567", "1.234,5", "90 s", "12,5%"],
            [QVHelper.GetScoreFormat(1_234_567), QVHelper.GetScoreFormat(1234.5f), QVHelper.GetTimerFormat(90), QVHelper.GetPercentFormat(12.5f, "N1")]);
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");
        Assert.Equal("1,234,567", QVHelper.GetScoreFormat(1_234_567));
    }

    [Fact]
    public void Every_text_keeps_the_placeholders_of_its_key()
    {
        var lost = new List<string>();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "Texts"), "*.json", SearchOption.AllDirectories))
        {
            foreach (var (key, text) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file))!)
                lost.AddRange(Placeholder().Matches(key).Select(static match => match.Value).Where(name => !text.Contains(name, StringComparison.Ordinal)));
        }
        Assert.Empty(lost);
    }

    [Fact]
    public void Every_hint_has_words()
    {
        foreach (var key in Hints.GeneralHelp)
            Assert.NotEqual(key, QVHelper.GetLocalizedString(key, "Social"));
        Assert.NotEmpty(Hints.GetRandomHelp());
    }

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Placeholder();
}
