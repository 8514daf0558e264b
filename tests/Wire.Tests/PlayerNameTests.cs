namespace Brinewake.Wire.Tests;

public sealed class PlayerNameTests
{
    [Theory]
    [InlineData("\u3164\u3164\u3164\u2800", "")]
    [InlineData("Ski\u200Bp\u034Fper\uFE0F", "Skipper")]
    [InlineData("Z\u0335\u0336\u0337\u0338al", "Z\u0335\u0336al")]
    [InlineData("Nguyễn Thị ạ̈", "Nguyễn Thị ạ̈")]
    [InlineData("สมชาย ปรีชา", "สมชาย ปรีชา")]
    public void A_name_loses_what_nobody_sees_and_what_runs_over_other_lines(string name, string clean) =>
        Assert.Equal(clean, PlayerName.Clean(name));

    [Theory]
    [InlineData("\u0405kipper", true)] // a Cyrillic letter
    [InlineData("Iвaн", true)]
    [InlineData("Capt Αda", true)] // a Greek letter
    [InlineData("Ваня2007", false)]
    [InlineData("DJ Вася_xX", false)]
    [InlineData("Γιώργος", false)]
    [InlineData("さくらchan花子", false)]
    [InlineData("Zoë-Łucja O’Søren", false)]
    [InlineData("김민준 محمد", false)]
    [InlineData("Їжак Ёлка", false)]
    [InlineData("🚢 Ида", false)]
    public void Only_one_alphabet_stands_in_a_word(string name, bool isMixed) => Assert.Equal(isMixed, PlayerName.IsMixed(name));
}
