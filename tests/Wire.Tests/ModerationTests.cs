namespace Brinewake.Wire.Tests;

public sealed class ModerationTests
{
    static readonly Normalizer normalizer = new(
        FilterData.ReadConfusables(["0430 = a", "not a number = z", "0431 =", "0432"]),
        FilterData.ReadLeet(["4 = a", "1 = i, l", "5 = s, ,", "6 = ,", "= x"]));

    static readonly string[] allLanguages = ["en", "de", "fr", "es", "ru"];

    [Theory]
    [InlineData("What a shit day", "What a **** day")]
    [InlineData("Who're you, whore?", "Who're you, *****?")]
    [InlineData("FUCK, b1tch.", "****, *****.")]
    [InlineData("s.h-i t!", "*******!")]
    [InlineData("\u0455hi\u0301t \uFF53\uFF48\uFF49\uFF54", "***** ****")] // a Cyrillic letter, an accent; wide letters
    [InlineData("\uD835\uDC2C\uD835\uDC21\uD835\uDC22\uD835\uDC2D", "********")] // letters of mathematics, two signs each
    [InlineData("\uD83D shit \uDE00\uD83D", "\uD83D **** \uDE00\uD83D")] // halves of emojis
    [InlineData("Ach scheiße, du Arsch", "Ach *******, du *****")]
    [InlineData("Ну ты и СУКА, блядь", "Ну ты и ****, *****")]
    [InlineData("Merde! ¡Qué coño! Quelle salope", "*****! ¡Qué ****! Quelle ******")]
    [InlineData("Nigg@! F@ggot?", "*****! ******?")]
    [InlineData("х.у.й, xуй, пид0р! ху.й", "*****, ***, *****! ****")] // dots, a Latin letter, a figure
    [InlineData("иди н@xyй, с у к а, пi3дец", "иди *****, *******, ******")]
    [InlineData("с\u0336у\u0336к\u0336а\u0336", "********")] // struck through
    [InlineData("A n4zi, a pu$$y, a s.l.u.t", "A ****, a *****, a *******")]
    [InlineData("Fuuuck, shhiit! Sluuuut, сууука, пидооор", "******, ******! *******, ******, *******")]
    [InlineData("пи.дор, пи-доры, су.ка, х\u0336у\u0336й\u0336", "******, *******, *****, ******")]
    public void Bad_words_are_covered_in_their_places(string text, string masked) => Assert.Equal(masked, ChatGuard.Mask(text, allLanguages));

    [Theory]
    [InlineData("Die Pute wählt FDP", "Die Pute wählt FDP", "de", null)]
    [InlineData("Die Pute wählt FDP", "Die **** wählt ***", "de", "FR")] // one of the two plays in French
    [InlineData("Ein dicker Spast und ein Nazi", "Ein dicker ***** und ein ****", "de", "xx")]
    [InlineData("Ein Spast, ein Nazi, b1tch", "Ein Spast, ein ****, *****", "es", "en")]
    public void Words_count_in_the_languages_of_those_who_talk(string text, string masked, string language, string? other) =>
        Assert.Equal(masked, ChatGuard.Mask(text, language, other));

    [Theory]
    [InlineData("The cruiser was hit, and this hip too")]
    [InlineData("Matsushita fickle traffickers snigger under the Tischlampe in Scunthorpe")]
    [InlineData("Ein dickes Ass, wir chatten bei Fukushima")]
    [InlineData("Un pique-nique en retard sur la queue, communiquer sans paniquer")]
    [InlineData("Con el vehículo y la computadora")]
    [InlineData("Республика, публика и художник")]
    [InlineData("Dick's ship: F4G3, T1T5, then C7")]
    [InlineData("Lo hice por.no sé, tod@s a las 17:15")]
    [InlineData("Va-t’en, il y a un pique-nique à l’arsenal")]
    [InlineData("Т.е.база снята с рака, 3D-графика, IT-шник, команда")]
    [InlineData("Shiitake! Shi'ite! Brrr, hmmm, Schifffahrt III, he rapped, assess a Putto, Rappe im Bordell")]
    [InlineData("Ну, су.дно тонет и т.д.ура, дааа, группа, масса, и др.корабли, на.за.пад")]
    [InlineData("👍 🚢")]
    [InlineData("")]
    [InlineData(null)]
    public void Harmless_words_stay(string? text)
    {
        Assert.Equal(text, ChatGuard.Mask(text, allLanguages));
        Assert.False(NameGuard.IsBadName(text));
    }

    [Theory]
    [InlineData("Sh1t Captain")]
    [InlineData("A55h01e")] // 1 stands for i, and here for l
    [InlineData("Хуй77")]
    [InlineData("xX_Пид0р_Xx")]
    [InlineData("nigg@")]
    [InlineData("xX_f.u.c.k_Xx")]
    public void A_disguised_name_is_known(string name) => Assert.True(NameGuard.IsBadName(name));

    [Theory]
    [InlineData("1b", "ib lb")]
    [InlineData("111", "iii iil ili ill lii lil lli lll")]
    [InlineData("1111", "iiii")]
    [InlineData("4\u0430 5", "aas")]
    [InlineData("6ж", "6~")]
    public void Digits_are_read_in_each_way_unless_there_are_too_many(string name, string variants) =>
        Assert.Equal(variants, string.Join(' ', normalizer.Variants(name).Select(static variant => variant.Text)));

    [Fact]
    public void A_harmless_word_hides_only_itself()
    {
        var matcher = new ProfanityMatcher(["bad"], ["badge"]);
        foreach (var (text, found) in new[] { ("badge", ""), ("badgebad", "5"), ("bad ge", "0"), ("a badger", ""), ("b4d", "0"), ("ba dad", "") })
            Assert.Equal(found, string.Join(' ', matcher.FindBadSpans(normalizer.Skeletonize(text)).Select(static span => span.Start)));
    }

    [Fact]
    public void Lists_may_have_comments() => Assert.Equal(
        ["bad", "bad#x", "#y"], FilterData.EntriesOf("# a note\r\nbad # x\n  \nbad#x\r#\n  # more\n#y\n  #z"));
}
