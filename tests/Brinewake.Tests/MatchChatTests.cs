using Quarvel.Corvane;
using Quarvel.Corvane.Chat;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>Two people at two games talk by hand.</summary>
public sealed class MatchChatTests : TwoPlayerTest
{
    [Fact]
    public void Two_people_talk_from_the_rules_into_the_match_and_one_has_enough_of_it_for_a_while()
    {
        Meet();
        In(Ida, () => Say("Ahoy, <b>Bo</b>"));
        In(Bo, () =>
        {
            WaitFor("Ahoy, <b>Bo</b>");
            Assert.Equal(1, Find<BadgeChatMessage>("Open chat/Badge").Count);
            Open();
            Assert.Equal("Ahoy, <b>Bo</b>", LastWords());
            Tap("Input/Words");
            Type("Half a sen");
            Tap("Chat/Header/Close");
            Step(seconds: 0.5);
            Assert.False(ChatView.IsVisible);
        });
        In(Ida, () =>
        {
            Tap("Chat/Header/Close");
            Step(seconds: 0.5);
            Tap("Continue");
        });
        foreach (var game in (SeparateRun[])[Ida, Bo])
            In(game, () => WaitFor<FleetSetupPanel>(20));
        In(Bo, () =>
        {
            // What he had begun waits for him in the next scene, and so does what was said.
            Open();
            Assert.Equal("Ahoy, <b>Bo</b>", LastWords());
            Type("tence");
            Press(Key.Enter);
            Type("And more");
            Press(Key.Enter);
            Step(seconds: 0.5);
        });
        In(Ida, () =>
        {
            Open();
            WaitFor("And more");
            Assert.Equal(["Ahoy, <b>Bo</b>", "Half a sentence", "And more"], Words());
            Tap("Header/Mute");
            Step(seconds: 0.5);
        });
        In(Bo, () =>
        {
            StepUntil(() => !Find<TextField>("Input/Words").IsInteractable, 10, "Bo cannot type any more");
            // A game that does not care about the mute gets no further than one that does.
            ChatClient.SendChatMessageToOpponent("I go on");
            Step(seconds: 0.5);
        });
        In(Ida, () =>
        {
            Assert.DoesNotContain("I go on", Words());
            Tap("Header/Unmute");
            Step(seconds: 0.5);
            Tap("Input/Ready messages");
            Step(seconds: 0.5);
            Tap("greetings_text_2");
            Step(seconds: 0.5);
        });
        In(Bo, () =>
        {
            WaitFor("greetings_text_2");
            Type("Thanks");
            Press(Key.Enter);
        });
        In(Ida, () => WaitFor("Thanks"));
    }

    void Meet()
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
        });
        In(Ida, () => WaitFor<GameRulePanel>());
        Step(seconds: 1);
    }

    void Open()
    {
        Tap("Open chat");
        Step(seconds: 0.5);
    }

    void Say(string text)
    {
        Open();
        Type(text);
        Tap("Input/Send");
        Step(seconds: 0.5);
    }

    void WaitFor(string words) => StepUntil(() => Words() is [.., var last] && last == words, 10, $"\"{words}\" has arrived");

    string LastWords() => Find("Chat/Middle/Talk").GetAllInTree<Label>()[^1].Text;

    /// <summary>What both have said, without the notices between.</summary>
    static List<string> Words() =>
    [
        .. ChatClient.Instance!.StreamChat.Where(static said => said.ChatMessageType < ChatMessageType.SystemNotification)
            .Select(static said => said.Message!),
    ];
}
