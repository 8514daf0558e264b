/*
 * Checks how KeyLayout finds the letter that a key stands for. It can learn from what a key has
 * written, ask the system through the function it is given, or fall back to the letter in the
 * key's own name. What was written wins, and a letter that moves to one key is taken from the
 * other.
 */
using Raylib_cs;

namespace Brinewake.Engine.Desktop.Tests;

public sealed class KeyLayoutTests
{
    /// <summary>On a French keyboard A and Q have changed places.</summary>
    [Fact]
    public void A_key_means_the_letter_that_it_has_written()
    {
        var layout = new KeyLayout(static _ => null);
        Assert.Equal(('A', 'Q'), (layout.LetterOf(KeyboardKey.A), layout.LetterOf(KeyboardKey.Q)));
        layout.Learn([KeyboardKey.Q], "a");
        // Q writes A now, so key A has lost its letter and has none until it writes something
        // itself.
        Assert.Equal((null, 'A'), (layout.LetterOf(KeyboardKey.A), layout.LetterOf(KeyboardKey.Q)));
        // A capital teaches the same as a small letter.
        layout.Learn([KeyboardKey.A], "Q");
        Assert.Equal('Q', layout.LetterOf(KeyboardKey.A));
    }

    /// <summary>A place without a letter has another sign, and other alphabets have none that the game knows.</summary>
    [Fact]
    public void A_key_means_what_the_system_says_until_it_has_written_something_else()
    {
        // Places 16, 30 and 50 are the keys Q, A and M. The comma is no letter, so M keeps its
        // own, as does C, of which the system says nothing.
        var layout = new KeyLayout(static place => place switch { 16 => 'a', 30 => 'q', 50 => ',', _ => null });
        Assert.Equal(('A', 'Q', 'M', 'C'),
            (layout.LetterOf(KeyboardKey.Q), layout.LetterOf(KeyboardKey.A), layout.LetterOf(KeyboardKey.M), layout.LetterOf(KeyboardKey.C)));
        layout.Learn([KeyboardKey.A], "a");
        Assert.Equal(('A', null), (layout.LetterOf(KeyboardKey.A), layout.LetterOf(KeyboardKey.Q)));
    }

    [Fact]
    public void Letters_of_other_alphabets_and_of_two_keys_at_once_tell_nothing()
    {
        var layout = new KeyLayout(static _ => null);
        layout.Learn([KeyboardKey.C], "с"); // a Cyrillic one
        // Either key could have written the b, so V does not become B.
        layout.Learn([KeyboardKey.V, KeyboardKey.B], "b");
        Assert.Equal(('C', 'V'), (layout.LetterOf(KeyboardKey.C), layout.LetterOf(KeyboardKey.V)));
    }
}
