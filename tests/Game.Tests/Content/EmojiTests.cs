namespace Quarvel.Corvane.Tests.Content;

public sealed class EmojiTests : GameTest
{
    static IEnumerable<string> Names => PredefinedChatMessages.Emojis.Concat(PredefinedChatMessages.AnimatedEmojis);

    [Fact]
    public void Only_the_names_that_can_be_sent_have_a_picture()
    {
        Assert.All(Names, static name => Assert.NotNull(Emojis.Get(name, 24)));
        Assert.Null(Emojis.Get("../People_000", 24));
    }

    [Fact]
    public void No_two_look_alike_between_words()
    {
        var drawn = Names.Select(static name => (name, Pixels: Emojis.Get(name, 24)!.Render(1).Pixels.ToArray())).ToArray();
        var alike = drawn.SelectMany((one, i) => drawn.Skip(i + 1).Where(other => Distance(one.Pixels, other.Pixels) < 20)
            .Select(other => $"{one.name} and {other.name}"));
        Assert.Empty(alike);
    }

    [Fact]
    public void An_animated_one_moves_and_rests()
    {
        var picture = Kit.Picture(Interface, null, 24, 24);
        EmojiMotion.Show(picture, "Emoji angel", 24);
        var still = picture.Image;
        Step(seconds: 0.5);
        Assert.NotSame(still, picture.Image);
        Step(seconds: 1);
        Assert.Same(still, picture.Image);
        EmojiMotion.Show(picture, "People_000", 24);
        still = picture.Image;
        Step(seconds: 0.5);
        Assert.Same(still, picture.Image);
        EmojiMotion.Show(picture, "Emoji/..", 24);
        Assert.False(picture.On);
    }

    /// <summary>How far two pictures are from each other, as the usual difference of a colour's share.</summary>
    static double Distance(byte[] one, byte[] other) => Math.Sqrt(one.Zip(other).Average(static pair => Math.Pow(pair.First - pair.Second, 2)));
}
