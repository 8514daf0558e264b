using System.Numerics;

namespace Quarvel.Corvane.Tests.Foundation;

public sealed class PlatformTests : GameTest
{
    [Theory]
    [InlineData("2.1.948", 21948)]
    [InlineData("2.1.9", 21009)]
    [InlineData("2.10.5", 210005)]
    [InlineData("2.1.948.7", 21948)]
    [InlineData("2.1", 0)]
    public void Versions_compare_as_numbers(string version, int number) => Assert.Equal(number, QVHelper.GetIntAppVersion(version));

    [Theory]
    [InlineData("jack.aubrey@navy.example", true)]
    [InlineData("a@sea-port.org", true)]
    [InlineData("mate@10.0.255.0", true)]
    [InlineData("mate@10.0.256.0", false)]
    [InlineData("mate@x.org", false)]
    [InlineData("mate@port.o", false)]
    [InlineData("mate@port.org\n", false)]
    [InlineData(".mate@port.org", false)]
    [InlineData(null, false)]
    public void Mail_addresses_are_checked(string? address, bool isValid) => Assert.Equal(isValid, EmailValidation.IsEmail(address));

    [Fact]
    public void A_long_text_that_is_no_address_is_refused_at_once() => Assert.False(EmailValidation.IsEmail("mate@" + new string('a', 200_000) + "!"));

    [Fact]
    public void Scrambled_texts_come_back()
    {
        const string text = "Salvo äß 🚢";
        Assert.NotEqual(text, text.GetEncrypted());
        Assert.Equal(text, text.GetEncrypted().GetDecrypted());
        Assert.Equal(text, QVHelper.EasyDecryption(QVHelper.EasyEncryption(text, "key"), "key"));
        Assert.Equal("", "".GetEncrypted());
    }

    [Theory]
    [InlineData(10, "EN", "US")]
    [InlineData(31, "SH", "US")]
    [InlineData(43, "Unassigned", "Unassigned")]
    [InlineData(44, "US", "US")]
    public void System_languages_have_codes(int language, string code, string country) =>
        Assert.Equal((code, country), (QVHelper.GetLanguageCodeString(language), QVHelper.GetLanguageToCountryCodeString(language)));

    [Theory]
    [InlineData("de-AT", "DE")]
    [InlineData("en-GB", "US")]
    [InlineData("sv", "SE")]
    [InlineData("ja-JP", "JP")]
    [InlineData("", "US")]
    public void A_language_has_the_flag_of_its_country(string language, string country) =>
        Assert.Equal(country, QVHelper.GetCountryOfLanguage(System.Globalization.CultureInfo.GetCultureInfo(language)));

    [Fact]
    public void A_copy_of_a_picture_is_its_own()
    {
        var source = new PixelImage(new Bitmap(2, 1, [1, 2, 3, 4, 5, 6, 7, 8]));
        var copy = source.GetReadableCopy();
        source.Bitmap.Pixels.Clear();
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8], copy.Bitmap.Pixels.ToArray());
    }

    [Fact]
    public void Addresses_are_escaped() => Assert.Equal("a%20b%2Bc%26", QVHelper.EscapeURL("a b+c&"));

    [Fact]
    public void The_angle_of_view_fits_an_object()
    {
        var camera = new SceneObject { Pose = { Position = new Vector3(0, 0, -10) } }.Add(new Camera());
        Assert.Equal(90, QVHelper.GetFieldOfView(new Vector3(3, 0, 0), 20, camera), 3);
    }
}
