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

    /// <summary>Nothing that is said outside of a match comes into it, whoever says it.</summary>
    [Fact]
    public void Words_to_a_channel_and_to_one_player_arrive_with_their_speaker()
    {
        var (ida, bo) = (Of(Ida, static () => BAASManager.Instance.Account.BaasId!), Of(Bo, static () => BAASManager.Instance.Account.BaasId!));
        List<string> heard = [];
        In(Bo, () =>
        {
            GlobalChatManager.OnPublicChatMessageReceived += (_, said) => heard.Add($"{said.ReceiverId}: {said.Message}");
            GlobalChatManager.OnChallengeInvitationAcceptionReceived += said => heard.Add($"{said.PlayerData!.Id} accepts");
            ChatClient.On_ReceivedChatMessage += static (_, text, _) => Assert.Fail($"\"{text}\" comes from no opponent.");
            var isIn = false;
            BAASManager.Instance.EnterChannel(ChannelName.Global, 20, _ => isIn = true, static _ => Assert.Fail("He may not enter."));
            StepUntil(() => isIn, 10, "Bo has entered");
        });
        In(Ida, () =>
        {
            var chat = GlobalChatManager.Instance;
            chat.Connect(null);
            chat.SendPrivateChatMessage(bo, Say("I am your opponent"));
            chat.SendPublicChatMessage(ChannelName.Global, new ChatMessage(Say("Bo is a bore").ToJSON()) { BlackListIds = [bo] });
            chat.SendPublicChatMessage(ChannelName.Global, Say("Ahoy"));
            StepUntil(() => heard.Count == 1, 10, "Bo hears the channel");
            var forged = ChatMessage.CreateChallengeAcception(bo);
            forged.PlayerData!.Id = "somebody else";
            chat.SendPrivateChatMessage(bo, forged);
            StepUntil(() => heard.Count == 2, 10, "Bo hears Ida");
        });
        Assert.Equal([$"{ida}: Ahoy", $"{ida} accepts"], heard);

        static ChatMessage Say(string text) => ChatMessage.CreateChatMessage(ChatMessageType.TextMessage, text, Profile.GetPlayerData());
    }

    /// <summary>What a view shows that opens now.</summary>
    static IEnumerable<string> ReadHistory() => ChatClient.Instance!.StreamChat.ConvertAll(static said =>
        $"{(said.PlayerData!.Id == ChatClient.ClientId ? "I" : "he")}: {(said.Message is { Length: > 0 } text ? text : said.ChatMessageType)}");
}
