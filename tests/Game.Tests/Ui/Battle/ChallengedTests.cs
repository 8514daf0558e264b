using Brinewake.Gallery;
using Brinewake.Gallery.Halls;

namespace Quarvel.Corvane.Tests.Ui.Battle;

public sealed class ChallengedTests : GameTest
{
    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void Who_declines_a_challenge_has_his_boards_back(int width, int height)
    {
        Host.Screen.Resize(width, height);
        Guide.Instance.Show(Exhibit.Find(nameof(SinglePlayerMatch.Challenged))!);
        StepUntil(static () => Guide.Instance.HasArrived, 60, "somebody wants to play");
        if (width < height)
        {
            Assert.False(ChatView.IsVisible);
            Tap("Open chat");
            Step(seconds: 0.5);
        }
        GlobalChatManager.HandleChallengeInvitationReceived(new ChatMessage
        {
            ChatMessageType = ChatMessageType.ChallengeInvitation,
            PlayerData = new HumanPlayerData { Id = "salt", Name = "Old Salt", AppVersion = Profile.GetPlayerData().AppVersion },
        });
        Step(seconds: 0.5);
        Tap("Row0/Challenge/Answers/Decline");
        Step(seconds: 0.5);
        Assert.Contains("Old Salt", Find<Label>("Row0/Challenge/Question").Text, StringComparison.Ordinal);
        Tap("Answers/Decline");
        Step(seconds: 0.5);
        Assert.Equal((false, false), (ChatView.IsVisible, GlobalChatManager.Instance.HasReceivedChallenge("marisol")));
        Assert.Empty(Host.Scenes.FindAll<ChatButton>());
    }
}
