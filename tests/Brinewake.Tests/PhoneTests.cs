using Brinewake.Line;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Tests.Backend;

namespace Brinewake.Tests;

public sealed class PhoneTests : TwoPlayerTest
{
    static AccountInfo Account => BAASManager.Instance.Account;

    [Fact]
    public void A_new_phone_finds_its_player_in_his_account()
    {
        string? account = null;
        In(Ida, () =>
        {
            account = BAASManager.Instance.Account.BaasId;
            Start(static () => new GooglePlayManager(Phone("4711")));
            var isLinked = false;
            BAASManager.Instance.LinkSocialGamingNetwork(() => isLinked = true, static error => Assert.Fail(ErrorWindow.GetRawErrorMessage(error)));
            StepUntil(() => isLinked, 10, "the account knows the phone's player");
        });
        In(Bo, () =>
        {
            StartAsNew(static () => new GooglePlayManager(Phone("4711")));
            Assert.Equal(account, BAASManager.Instance.Account.BaasId);
            Assert.Equal(AuthenticationType.SGN, BAASManager.StoredAuthType);
        });
    }

    [Fact]
    public void A_phones_player_finds_his_account_on_the_next_phone_and_when_the_platform_is_silent()
    {
        var account = "";
        In(Ida, () =>
        {
            StartAsNew(() => new GooglePlayManager(Phone("ida")));
            account = Account.BaasId;
            Assert.Equal(("ida", AuthenticationType.SGN), (Account.Identities[IdentityKind.Google], BAASManager.StoredAuthType));
            Start(() => new GooglePlayManager(new PlayedPhone { SecondsToTell = 60 }));
            Assert.Equal(account, Account.BaasId);
        });
        In(Bo, () =>
        {
            Start(() => new GooglePlayManager(Phone("ida")));
            var own = Account.BaasId;
            foreach (var (answer, expected) in new[] { ("Stay", own), ("Change", account) })
            {
                var isOver = false;
                SocialManager.Instance.LinkSocialGamingNetwork(() => isOver = true, Assert.Fail);
                StepUntil(static () => WindowManager.CurrentWindow is TextWindow, 10, "the game asks which account he wants");
                Answer(answer);
                StepUntil(() => isOver, 10, "the game has done so");
                Assert.Equal(expected, Account.BaasId);
            }
            var isUnlinked = false;
            SocialManager.Instance.UnlinkSocialGamingNetwork(() => isUnlinked = true, Assert.Fail);
            StepUntil(() => isUnlinked, 10, "the account is no longer the platform's");
            Assert.Equal((account, AuthenticationType.Anonymous), (Account.BaasId, BAASManager.StoredAuthType));
            Assert.Empty(Account.Identities);
        });
    }

    [Fact]
    public void An_account_known_by_a_players_old_id_moves_to_his_newer_one()
    {
        LineOf(Bo).Call(new AttachIdentity(IdentityKind.GameCenter, "old") { Token = "proof of old" }, static answer => Assert.True(answer.IsGood));
        In(Ida, () =>
        {
            foreach (var (old, newer, isBos, isMoved) in new[] { ("old", "new", true, true), ("old", "new", true, false), ("a", "b", false, true) })
            {
                GameCenterManager.IsMigrated = false;
                StartAsNew(() => new GameCenterManager(Phone(old, newer)));
                Assert.Equal((newer, isBos), (Account.Identities[IdentityKind.GameCenter], Account.BaasId == LineOf(Bo).ProfileId));
                Assert.Equal(isMoved, GameCenterManager.IsMigrated);
            }
        });
    }

    [Fact]
    public void Who_takes_back_that_the_game_may_know_him_keeps_his_account()
    {
        var phone = Phone("ida");
        In(Ida, () =>
        {
            var (account, done) = (Account.BaasId, 0);
            AppleLoginManager.CreateAppleLoginManager(null, phone);
            SocialManager.Instance.LinkApple(() => done++, Assert.Fail);
            StepUntil(() => done == 1, 10, "the account is linked");
            Assert.Equal(
                ("ida", "Ida", AuthenticationType.AppleLogin),
                (Account.Identities[IdentityKind.Apple], AppleLoginManager.UserName, BAASManager.StoredAuthType));
            phone.Revoke();
            Assert.False(AppleLoginManager.HasStoredCredentials);
            SocialManager.Instance.UnlinkApple(() => done++, Assert.Fail);
            StepUntil(() => done == 2, 10, "the account is unlinked");
            Assert.Equal((account, AuthenticationType.Anonymous), (Account.BaasId, BAASManager.StoredAuthType));
        });
    }

    static PlayedPhone Phone(string id, string? newerId = null) => new() { Id = id, NewerId = newerId, SecondsToProve = 0.1 };

    void StartAsNew(Func<SGNManager> platform)
    {
        BAASManager.Instance.ForgetAccount();
        Start(platform);
    }

    /// <summary>Starts the game of this moment on a phone.</summary>
    void Start(Func<SGNManager> platform)
    {
        RestartProcess(saves: true);
        SGNManager.Platform = platform;
        var line = LineOf(Ida.Host == Host ? Ida : Bo);
        GameScenes.Connect(line);
        StartProgram();
        StepUntil(() => line.IsOpen && !Host.AwaitsAnswer!(), 20, "the server lets him in");
    }
}
