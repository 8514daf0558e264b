using Raylib_cs;

namespace Brinewake.Engine.Desktop.Tests;

public sealed class KeyReaderTests : SceneTest
{
    /// <summary>
    /// All come in one frame: an arrow stands for Tab, @ for a key that is held and writes once more, ^ for one that writes with the next, and ⇧
    /// for Shift. Of more than 16 keys the window tells only these, but one letter more.
    /// </summary>
    [Theory]
    [InlineData("ida→secret", "idasecret", "ida", "secret")]
    [InlineData("→secret", "secret", "", "secret")]
    [InlineData("@a→b", "xab", "xa", "b")]
    [InlineData("^e→b", "êb", "ê", "b")]
    [InlineData("a b→c d", "a bc d", "a b", "c d")]
    [InlineData("ida→", "ida", "ida", "")]
    [InlineData("⇧ida.is.at.home.", "Ida.is.at.home.s", "Ida.is.at.home.", "")]
    public void Letters_behind_a_tab_belong_to_the_next_field(string keys, string letters, string first, string second)
    {
        var pressed = keys.Where(static key => key != '@').Select(static key => key switch
        {
            '→' => KeyboardKey.Tab,
            '^' => KeyboardKey.Grave,
            '⇧' => KeyboardKey.LeftShift,
            _ => (KeyboardKey)char.ToUpperInvariant(key),
        });
        KeyReader.Tell(Host.Keys, [.. pressed], [.. letters.EnumerateRunes()], static key => key switch
        {
            KeyboardKey.Tab => Key.Tab,
            KeyboardKey.Space => Key.Space,
            _ => null,
        });
        Assert.Equal(first, Host.Keys.Typed);
        Step();
        Assert.Equal(second, Host.Keys.Typed);
    }
}
