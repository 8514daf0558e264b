using Quarvel.Corvane.Chat;

namespace Quarvel.Corvane.Tests.Content;

public sealed class EmojiTests : GameTest
{
    [Fact]
    public void Every_emoji_that_can_be_sent_has_a_picture_and_other_names_have_none()
    {
        Assert.All(PredefinedChatMessages.Emojis.Concat(PredefinedChatMessages.AnimatedEmojis), static name => Assert.NotNull(Emojis.Get(name, 24)));
        Assert.Null(Emojis.Get("../People_000", 24));
    }
}
