using Quarvel.Corvane;
using Quarvel.Corvane.Chat;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

public sealed class ChatTests : TwoPlayerTest
{
    [Fact]
    public void Two_friends_talk_from_the_rules_on_and_each_sees_who_speaks()
    {
        In(Ida, () =>
        {
            FriendMatch.Host(null, "den");
            Step(seconds: 2);
        });
        In(Bo, () =>
        {
            FriendMatch.Join(null, "Ida", "den");
            WaitFor<GameRulePanel>();
            ChatClient.SendChatMessageToOpponent("Ahoy");
            ChatClient.Instance!.SendMessageToOpponent(ChatMessageType.SystemNotificationMutedByOpponent, "");
        });
        In(Ida, () =>
        {
            WaitFor<GameRulePanel>();
            Step(seconds: 1);
            ChatClient.SendPredefinedChatMessageToOpponent("greetings_text_1");
            ChatClient.ChatIsFakeChat = true;
            ChatClient.SendChatMessageToOpponent("Does anybody hear me?");
            Tap("Continue");
        });
        In(Bo, () => WaitFor<FleetSetupPanel>(20));
        Assert.Equal(["he: Ahoy", "he: SystemNotificationMutedByOpponent", "I: greetings_text_1", "I: Does anybody hear me?"], Of(Ida, ReadHistory));
        Assert.Equal(["I: Ahoy", "he: greetings_text_1"], Of(Bo, ReadHistory));
    }

    /// <summary>What a view shows that opens now.</summary>
    static IEnumerable<string> ReadHistory() => ChatClient.Instance!.StreamChat.ConvertAll(static said =>
        $"{(said.PlayerData!.Id == ChatClient.ClientId ? "I" : "he")}: {(said.Message is { Length: > 0 } text ? text : said.ChatMessageType)}");
}
