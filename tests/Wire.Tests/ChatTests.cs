namespace Brinewake.Wire.Tests;

public sealed class ChatTests
{
    /// <summary>Also a kind that only newer games know.</summary>
    [Theory]
    [InlineData("""{"mt":10}""")]
    [InlineData("""{"mt":777,"msg":"Ahoy","rcvId":"b","rcvName":"Bo","msgId":"1","prevMsgId":"0","tmstmp":7,"pd":{"id":"a"},"blIds":[]}""")]
    public void A_message_is_written_as_it_was_read(string text)
    {
        var read = new ChatRecord();
        read.FromJSON(text);
        Assert.Equal(text, read.ToJSON());
    }

    [Theory]
    [InlineData("no record")]
    [InlineData("""{"mt":"many","msg":{},"tmstmp":-5,"pd":"Ida","blIds":"Bo"}""")]
    [InlineData("""{"tmstmp":9223372036854775807}""")]
    public void What_is_not_readable_costs_only_itself(string text)
    {
        var read = new ChatRecord();
        read.FromJSON(text);
        Assert.Equal((ChatMessageType.Undefined, null, null, null), (read.ChatMessageType, read.Message, read.Speaker, read.BlackListIds));
    }

    [Theory]
    [InlineData("  Fire at A4! \n", "Fire at A4!")]
    [InlineData("left\u202Eright\u0007", "leftright")]
    [InlineData("Zoe\u0301\u0301\u0301\u0301\u0301", "Zoe\u0301\u0301")]
    [InlineData("\U0001F469\u200D\u2708\uFE0F", "\U0001F469\u200D\u2708\uFE0F")]
    public void Others_see_no_signs_that_would_disturb_them(string said, string seen) => Assert.Equal(seen, ChatText.Tidy(said));

    [Fact]
    public void A_long_text_ends_before_the_emoji_that_no_longer_fits() =>
        Assert.Equal(ChatText.Longest - 1, ChatText.Tidy(new string('a', ChatText.Longest - 1) + "\U0001F469").Length);

    /// <summary>A clock that goes wrong for a while, and is then set right, silences nobody.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(60, true)]
    [InlineData(-3600, true)]
    public void Who_has_said_too_much_is_heard_again_a_minute_later(int seconds, bool isHeard)
    {
        var (pace, now) = (new ChatPace(2), TimeSpan.FromDays(1));
        Assert.Equal([true, true, false], [pace.Take(now), pace.Take(now), pace.Take(now)]);
        Assert.Equal(isHeard, pace.Take(now + TimeSpan.FromSeconds(seconds)));
    }
}
