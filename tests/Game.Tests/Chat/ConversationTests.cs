/*
 * Checks that unread whispers are counted by their real order in time, even when local clocks are
 * set back and after a restart.
 */
namespace Quarvel.Corvane.Tests.Chat;

public sealed class ConversationTests : GameTest
{
    /// <summary>At 3:00 the clocks go back to 2:00, so the later whisper has the earlier time.</summary>
    [Fact]
    public void A_whisper_in_the_hour_that_comes_twice_is_new()
    {
        // In Berlin 00:50Z is 2:50 and 01:10Z is 2:10, so comparing local times would take the
        // second whisper for an old one.
        using var abroad = new Abroad("Europe/Berlin");
        Whisper("2026-10-25T00:50Z");
        Conversations.FindWith("bo")!.SetAsRead();
        Assert.Equal(0, Conversations.UnreadWhispers.Current);
        Whisper("2026-10-25T01:10Z");
        Assert.Equal(1, Conversations.UnreadWhispers.Current);

        // The server brings the last words again.
        RestartProcess(saves: true);
        Whisper("2026-10-25T00:50Z");
        // The read mark was saved, so the repeated first whisper stays read, while the second,
        // never read, counts again.
        Assert.Equal(0, Conversations.UnreadWhispers.Current);
        Whisper("2026-10-25T01:10Z");
        Assert.Equal(1, Conversations.UnreadWhispers.Current);
    }

    static void Whisper(string time) => Conversations.ProcessWhisperMessage(new ChatMessage
    {
        ChatMessageType = ChatMessageType.WhisperMessage, Message = time, MessageId = time, PlayerData = new HumanPlayerData { Id = "bo", Name = "Bo" },
        Timestamp = QVHelper.UnixTimestampToDateTime(DateTimeOffset.Parse(time, null).ToUnixTimeMilliseconds()),
    });
}
