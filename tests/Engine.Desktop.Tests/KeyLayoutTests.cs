using Raylib_cs;

namespace Brinewake.Engine.Desktop.Tests;

public sealed class KeyLayoutTests
{
    /// <summary>On a French keyboard A and Q have changed places.</summary>
    [Fact]
    public void A_key_means_the_letter_that_it_has_written()
    {
        var layout = new KeyLayout();
        Assert.Equal(('A', 'Q'), (layout.LetterOf(KeyboardKey.A), layout.LetterOf(KeyboardKey.Q)));
        layout.Learn([KeyboardKey.Q], "a");
        Assert.Equal((null, 'A'), (layout.LetterOf(KeyboardKey.A), layout.LetterOf(KeyboardKey.Q)));
        layout.Learn([KeyboardKey.A], "Q");
        Assert.Equal('Q', layout.LetterOf(KeyboardKey.A));
    }

    [Fact]
    public void Letters_of_other_alphabets_and_of_two_keys_at_once_tell_nothing()
    {
        var layout = new KeyLayout();
        layout.Learn([KeyboardKey.C], "с"); // a Cyrillic one
        layout.Learn([KeyboardKey.V, KeyboardKey.B], "b");
        Assert.Equal(('C', 'V'), (layout.LetterOf(KeyboardKey.C), layout.LetterOf(KeyboardKey.V)));
    }
}
