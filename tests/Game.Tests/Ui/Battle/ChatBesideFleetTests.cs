using Brinewake.Gallery;
using Brinewake.Gallery.Halls;

namespace Quarvel.Corvane.Tests.Ui.Battle;

public sealed class ChatBesideFleetTests : GameTest
{
    [Fact]
    public void In_a_very_wide_window_the_chat_stands_beside_the_fleet_until_the_battle()
    {
        Host.Screen.Resize(1680, 720);
        Guide.Instance.Show(Exhibit.Find(nameof(MatchTalk.EmptyChat))!);
        StepUntil(static () => Guide.Instance.HasArrived, 60, "the fleet is placed");
        Type("x"); // nobody types who has not chosen the line
        Tap("Input/Words");
        Type("Ahoy");
        Press(Key.Enter);
        Type("Half a sen");
        Assert.Equal("Ahoy", Assert.Single(ChatClient.Instance!.StreamChat).Message);

        Host.Screen.Resize(1280, 720);
        Step(seconds: 1);
        Assert.False(ChatView.IsVisible);
        Host.Screen.Resize(1680, 720);
        Step(seconds: 1);
        Assert.Equal((true, "Half a sen"), (ChatView.IsVisible, Find<TextField>("Input/Words").Text));
        Tap("START BATTLE");
        Step(seconds: 1);
        Assert.Equal((false, "Half a sen"), (ChatView.IsVisible, ChatClient.Instance!.Draft));
    }

    [Theory]
    [InlineData("Ahoy")]
    [InlineData("The wind has turned, and so have I. Whoever looks for me where I was will find nothing there but water and a gull or two.")]
    public void What_is_said_stands_above_the_field_at_once(string words)
    {
        Guide.Instance.Show(Exhibit.Find(nameof(MatchTalk.EmptyChat))!);
        StepUntil(static () => Guide.Instance.HasArrived, 60, "the chat is open");
        MadeUp.Say("bo", ChatMessageType.TextMessage, words);
        var heights = new HashSet<float>();
        Host.Stepped += () => heights.Add(Find("Middle/Talk").Element!.Height);
        Step(3);
        Assert.Single(heights);
    }

    [Fact]
    public void It_does_not_come_to_a_fleet_that_is_just_leaving_for_the_battle()
    {
        Host.Screen.Resize(1280, 720);
        Guide.Instance.Show(Exhibit.Find(nameof(MatchTalk.OpponentIsReady))!);
        StepUntil(static () => Guide.Instance.HasArrived, 60, "the fleet is placed");
        Tap("START BATTLE");
        Host.Screen.Resize(1680, 720);
        Step(seconds: 1);
        Assert.False(ChatView.IsVisible);
    }
}
