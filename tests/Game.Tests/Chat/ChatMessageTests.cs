/*
 * Checks what a chat message carries, which incoming ones are accepted, and how many get through.
 * PlayedNetworker stands for the connection: Arrive hands in raw text as if the opponent had sent
 * it, and Step lets it be handled. What was heard is read from the client's event or from
 * StreamChat.
 */
using Quarvel.Corvane.Tests.Match.Devices;

namespace Quarvel.Corvane.Tests.Talk;

public sealed class ChatMessageTests : GameTest
{
    [Fact]
    public void A_message_tells_who_speaks_but_not_where_his_ships_lie()
    {
        for (var number = 1; number <= 30; number++)
            Blacklist.AddUser($"{number}", "");
        var speaker = Profile.GetPlayerData();
        // Makes sure there is a fleet to hide; otherwise its absence below would prove nothing.
        Assert.NotNull(speaker.FleetSetup);
        var read = new ChatMessage(ChatMessage.CreateChatMessage(ChatMessageType.TextMessage, "Ahoy", speaker).ToJSON());
        // Of the ids 1 to 30 the first to travel is 7, so the message does not begin with the
        // oldest ones.
        Assert.Equal((speaker.Name, null, "7"), (read.PlayerData!.Name, read.PlayerData.FleetSetup, read.BlackListIds![0]));
        Assert.DoesNotContain("fs\"", read.ToJSON(), StringComparison.Ordinal);
        Assert.Null(new ChatMessage("""{"mt":2,"pd":{"xp":"many"}}""").PlayerData);
    }

    /// <summary>He is heard as the opponent, whoever he says he is, and only with what one says in a match.</summary>
    [Theory]
    [InlineData("""{"mt":2,"msg":"I give up","pd":{"id":"me","n":"Ida"}}""", "opponent: I give up")]
    [InlineData("""{"mt":2,"msg":{"text":"I give up"},"pd":7,"tmstmp":"never"}""", null)]
    [InlineData("""{"mt":3,"msg":"People_001"}""", "opponent: People_001")]
    [InlineData("""{"mt":3,"msg":"../People_001"}""", null)]
    [InlineData("""{"mt":10,"msg":"Ahoy"}""", null)]
    [InlineData("""{"mt":100,"msg":"The server will be closed."}""", null)]
    [InlineData("[]", null)]
    public void An_opponent_speaks_for_nobody_but_himself(string sent, string? expected)
    {
        // The first case claims this very id, and must still be heard as the opponent.
        BAASManager.RegisteredBAASId = "me";
        ChatClient.Watch();
        var transport = new PlayedNetworker(isHost: true);
        CorvaneNetworkManager.SetNetworker(transport);
        // Stays null when the message is dropped, which is what the cases without an expected text
        // check.
        string? heard = null;
        ChatClient.On_ReceivedChatMessage += (_, text, speaker) => heard = $"{speaker}: {text}";
        transport.Arrive(MatchMessage.ChatMessage, sent);
        Step();
        Assert.Equal(expected, heard);
    }

    [Fact]
    public void Whoever_says_too_much_is_told_and_not_heard()
    {
        ChatClient.Watch();
        var transport = new PlayedNetworker(isHost: true);
        CorvaneNetworkManager.SetNetworker(transport);
        var told = 0;
        Observer.On_System_ReceivedMessage += (_, _) => told++;
        for (var word = 0; word < 1000; word++)
        {
            ChatClient.SendChatMessageToOpponent("I");
            transport.Arrive(MatchMessage.ChatMessage, """{"mt":2,"msg":"he"}""");
        }
        Step(seconds: 1);
        var heard = ChatClient.Instance!.StreamChat;
        // Each direction has its own allowance of 40. The 960 notices are 1000 - 40, so only one
        // side's surplus is told; both would make 1920.
        Assert.Equal((40, 40, 960), (heard.Count(static said => said.Message == "I"), heard.Count(static said => said.Message == "he"), told));
        Step(seconds: 60);
        ChatClient.SendChatMessageToOpponent("I again");
        // The list fetched before the wait is read again, so StreamChat must go on filling the
        // same list.
        Assert.Equal("I again", heard[^1].Message);
    }
}
