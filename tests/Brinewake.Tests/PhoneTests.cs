using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Tests.Backend;

namespace Brinewake.Tests;

public sealed class PhoneTests : TwoPlayerTest
{
    [Fact]
    public void A_new_phone_finds_its_player_in_his_account()
    {
        string? account = null;
        In(Ida, () =>
        {
            account = BAASManager.Instance.Account.BaasId;
            StartWithPhone(Ida);
            var isLinked = false;
            BAASManager.Instance.LinkSocialGamingNetwork(() => isLinked = true, static error => Assert.Fail(ErrorWindow.GetRawErrorMessage(error)));
            StepUntil(() => isLinked, 10, "the account knows the phone's player");
        });
        In(Bo, () =>
        {
            BAASManager.Instance.ForgetAccount();
            StartWithPhone(Bo);
            Assert.Equal(account, BAASManager.Instance.Account.BaasId);
            Assert.Equal(AuthenticationType.SGN, BAASManager.StoredAuthType);
        });
    }

    void StartWithPhone(SeparateRun game)
    {
        RestartProcess();
        SGNManager.Platform = static () => new GooglePlayManager(new PlayedPhone { SecondsToProve = 0.1 });
        GameScenes.Connect(LineOf(game));
        StartProgram();
        StepUntil(() => LineOf(game).IsOpen, 10, "the server lets him in");
    }
}
