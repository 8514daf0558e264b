using Quarvel.Corvane;

namespace Brinewake.Tests;

public sealed class ChallengeTests : TwoPlayerTest
{
    [Fact]
    public void Who_has_his_game_open_hears_of_a_challenge_but_not_of_one_after_the_other()
    {
        var bo = Of(Bo, static () => BAASManager.Instance.Account.BaasId!);
        In(Ida, () =>
        {
            BAASManager.Instance.SendChallengeInvitationPushNotification(bo, "EN");
            BAASManager.Instance.SendChallengeInvitationPushNotification(bo, "EN");
        });
        In(Bo, () =>
        {
            StepUntil(() => Challenges == 1, 10, "Bo is told");
            Step(seconds: 8);
            Assert.Equal(0, Challenges);
        });
    }

    int Challenges => Host.Scenes.FindAll<Label>().Count(static label => label.Text.EndsWith("challenges you to a match.", StringComparison.Ordinal));
}
