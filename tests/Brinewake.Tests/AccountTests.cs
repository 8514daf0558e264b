using Brinewake.Line;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>Two devices and what leads to the same account.</summary>
public sealed class AccountTests : TwoPlayerTest
{
    const string Address = "ida@example.org";
    const string Password = "a wide sea";

    [Fact]
    public void An_address_leads_another_device_to_the_same_account()
    {
        var account = Of(Ida, static () => BAASManager.Instance.Account.BaasId);
        Assert.Equal("This is not an e-mail address.", Link(Ida, "ida", Password));
        Assert.Equal("A password has 6 to 100 letters, digits or symbols.", Link(Ida, Address, "short"));
        Assert.Null(Link(Ida, Address, Password));
        Assert.True(Of(Ida, static () => BAASManager.IsRegisteredWithEmail && BAASManager.StoredAuthType == AuthenticationType.Anonymous));

        Assert.StartsWith("This login belongs to another account", Link(Bo, Address, Password), StringComparison.Ordinal);
        Assert.StartsWith("The e-mail address and the password", LogIn(Bo, Address, "a wide lake"), StringComparison.Ordinal);
        Assert.Null(LogIn(Bo, Address, Password));
        Assert.Equal(account, Of(Bo, static () => BAASManager.Instance.Account.BaasId));

        // He loses the address but not the account, here and at his next start.
        Assert.Null(Ask(Bo, static (backend, onSuccess, onError) => backend.UnlinkEmailAccount(onSuccess, onError)));
        Assert.False(Of(Bo, static () => BAASManager.HasStoredCredentials || BAASManager.Instance.Account.Identities.Count > 0));
        StartAgain(Bo);
        Assert.Equal(account, Of(Bo, static () => BAASManager.Instance.Account.BaasId));
    }

    [Fact]
    public void Whoever_goes_over_to_another_account_finds_its_friends_and_leaves_his_own_behind()
    {
        var (ida, bo) = (Of(Ida, static () => BAASManager.RegisteredBAASId!), Of(Bo, static () => BAASManager.RegisteredBAASId!));
        Assert.Null(Link(Ida, Address, Password));
        Assert.Null(Ask(Ida, (backend, onSuccess, onError) => backend.AddFriend(bo, onSuccess, onError)));
        Assert.Null(Ask(Bo, (backend, onSuccess, onError) => backend.AddFriend(ida, onSuccess, onError)));
        Assert.Null(LogIn(Bo, Address, Password));
        Assert.Equal([bo], Of(Bo, static () => FriendsList.FriendIds.ToArray()));
        In(Bo, static () => BAASManager.Instance.LeaveAccount(static () => { }));
        Assert.Empty(Of(Bo, static () => FriendsList.FriendIds.ToArray()));
    }

    [Fact]
    public void Who_changes_her_account_while_she_buys_has_the_ship_when_she_comes_back()
    {
        const string other = "bo@example.org";
        Assert.Null(Link(Ida, Address, Password));
        Assert.Null(Link(Bo, other, Password));
        var ship = new Blueprint(UnitType.PatrolBoat, FleetType.German);
        In(Ida, () =>
        {
            LineOf(Ida).Call(new Give { Currencies = new() { [CurrencyId.FreeBlueprints] = 1000 } }, static _ => { });
            Get<TrialSwitch>().Add(new TrialRule(UnlockShip.Name) { Seconds = 8 });
            BAASManager.Instance.UnlockBlueprintWithFreeBlueprints(ship, paid => Profile.UpdateBlueprint(ship, paid), static _ => { });
        });
        Assert.Null(LogIn(Ida, other, Password));
        In(Ida, () => Step(seconds: 10));
        Assert.Equal((false, 0), Of(Ida, HasBought));
        Assert.Null(LogIn(Ida, Address, Password));
        StartAgain(Ida);
        Assert.Equal((true, 1000 - ship.RemainingBlueprints), Of(Ida, HasBought));

        (bool, int) HasBought() => (Profile.HasBlueprintCompleted(ship.UnitType, ship.FleetType, 0), FreeBlueprintCurrency.Amount);
    }

    /// <summary>
    /// The experience tells whose data a device holds. Each kill falls a frame later than the last: before the server knows, after that, or
    /// while the other data come.
    /// </summary>
    [Fact]
    public void Killed_while_he_changes_his_account_a_player_is_in_the_old_one_or_in_the_new_one_with_its_own_data()
    {
        Win(Ida, 500);
        Assert.Null(Link(Ida, Address, Password));
        HashSet<int> seen = [];
        foreach (var frames in new[] { 1, 2, 3, 4, 5, 6, 7, 8, 10, 12, 200 })
        {
            In(Bo, static () => BAASManager.Instance.ForgetAccount());
            StartAgain(Bo);
            Win(Bo, frames);
            Kill(Bo, frames, static backend => backend.LoginWithEmail(Address, Password, static _ => { }, static _ => { }));
            var experience = AssertOwnData(Bo);
            Assert.True(experience == frames || experience == 500, $"{experience} belongs to nobody.");
            seen.Add(experience);
        }
        Assert.True(seen.Count > 1, "All kills fell on one side of the change.");
    }

    [Fact]
    public void Killed_while_he_links_or_ends_his_account_a_player_finds_it_settled()
    {
        const int Kills = 8;
        for (var frames = 0; frames < Kills; frames++)
        {
            Win(Ida, 10);
            In(Ida, static () =>
            {
                UserFlags.HasSeenTutorial = UserFlags.HasAdsRemoved = true;
                UserFlags.Save();
            });
            var (address, before) = ($"ida{frames}@example.org", Of(Ida, static () => BAASManager.RegisteredBAASId));
            Kill(Ida, frames, backend => backend.LinkEmailAccount(address, Password, static () => { }, static _ => { }));
            Assert.Equal(before, Of(Ida, static () => BAASManager.RegisteredBAASId));
            Assert.Equal(
                Of(Ida, static () => BAASManager.Instance.Account.Identities.ContainsKey(IdentityKind.Email)),
                Of(Ida, static () => BAASManager.IsRegisteredWithEmail));

            Kill(Ida, frames, static backend => backend.DeleteAccount(static () => { }, static _ => { }));
            var isOver = Of(Ida, static () => BAASManager.RegisteredBAASId) != before;
            Assert.Equal(isOver ? 0 : 10, AssertOwnData(Ida));
            if (!isOver)
                Assert.Null(Ask(Ida, static (backend, onSuccess, onError) => backend.DeleteAccount(onSuccess, onError)));
            StartAgain(Ida);
            Assert.Equal(
                (0, false, false),
                (AssertOwnData(Ida), Of(Ida, static () => UserFlags.HasSeenTutorial), Of(Ida, static () => UserFlags.HasAdsRemoved)));
        }
    }

    [Fact]
    public void Who_loses_his_account_with_its_address_is_told_why_and_keeps_what_he_has_won()
    {
        Win(Ida, 500);
        Assert.Null(Link(Ida, Address, Password));
        Assert.Null(LogIn(Bo, Address, Password));
        Assert.Null(Ask(Ida, static (backend, onSuccess, onError) => backend.UnlinkEmailAccount(onSuccess, onError)));
        In(Bo, () =>
        {
            RestartProcess();
            GameScenes.Start();
            StepUntil(static () => WindowManager.WindowIsVisible, 10, "he is told");
            Assert.StartsWith("The e-mail address of your account was removed", Find<Label>("TextWindow/Content/Description/Content/Text").Text, StringComparison.Ordinal);
            Answer("Close");
            WaitFor<MainNavigationSnapPanel>();
            StepUntil(() => LineOf(Bo).IsOpen, 10, "he has an account of his own");
            LetAllGoUp();
        });
        Assert.Equal((500, 500), (AssertOwnData(Bo), AssertOwnData(Ida)));
        Assert.NotEqual(Of(Ida, static () => BAASManager.RegisteredBAASId), Of(Bo, static () => BAASManager.RegisteredBAASId));
    }

    /// <summary>The copy to which the server returns is older than Ida's account.</summary>
    [Fact]
    public void Who_is_unknown_to_a_restored_server_keeps_his_address_and_all_that_he_has()
    {
        Win(Ida, 500);
        Assert.Null(Link(Ida, Address, Password));
        Assert.Null(LogIn(Bo, Address, Password));
        In(Bo, LetAllGoUp);
        LoseAccount(Ida);
        In(Ida, () =>
        {
            RestartProcess();
            GameScenes.Start();
            StepUntil(static () => WindowManager.WindowIsVisible, 10, "she is told");
            Assert.StartsWith("This server no longer knows your account", Find<Label>("TextWindow/Content/Description/Content/Text").Text, StringComparison.Ordinal);
            Answer("Close");
            WaitFor<MainNavigationSnapPanel>();
            LetAllGoUp();
        });
        In(Bo, () =>
        {
            Profile.Data.ExperiencePoints += 10;
            Step();
        });
        StartAgain(Bo);
        StartAgain(Ida);
        Assert.Equal((510, 510), (AssertOwnData(Ida), AssertOwnData(Bo)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Killed_while_a_restored_server_gives_her_a_new_account_a_player_keeps_all_that_she_has(bool hasAddress)
    {
        const int Kills = 12;
        Win(Ida, 500);
        for (var frames = 0; frames < Kills; frames++)
        {
            if (hasAddress)
                Assert.Null(Link(Ida, $"ida{frames}@example.org", Password));
            LoseAccount(Ida);
            In(Ida, () =>
            {
                RestartProcess();
                SocialManager.Instance.Init(static () => { });
                Step(frames);
            });
            In(Ida, () =>
            {
                RestartProcess();
                GameScenes.Start();
                StepUntil(static () => WindowManager.WindowIsVisible || Panel.CurrentPanel is MainNavigationSnapPanel, 20, "she is told or in the menu");
                if (WindowManager.WindowIsVisible)
                {
                    Assert.StartsWith("This server no longer knows your account", Find<Label>("TextWindow/Content/Description/Content/Text").Text, StringComparison.Ordinal);
                    Answer("Close");
                }
                WaitFor<MainNavigationSnapPanel>();
                LetAllGoUp();
            });
            Assert.Equal((frames, hasAddress, 500), (frames, Of(Ida, static () => BAASManager.IsRegisteredWithEmail), AssertOwnData(Ida)));
            if (hasAddress)
                Assert.Null(Ask(Ida, static (backend, onSuccess, onError) => backend.UnlinkEmailAccount(onSuccess, onError)));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_account_that_ended_elsewhere_does_not_live_on_in_a_new_one(bool startsAgain)
    {
        Win(Ida, 500);
        Assert.Null(Link(Ida, Address, Password));
        Assert.Null(LogIn(Bo, Address, Password));
        In(Bo, () =>
        {
            UserFlags.HasAdsRemoved = UserFlags.HasRated = UserFlags.HasSeenTutorialBlueprints = true;
            UserFlags.IntroductionTypesSeen = 5;
            UserFlags.Save();
            LetAllGoUp();
        });
        Assert.Equal(500, AssertOwnData(Bo));
        Assert.Null(Ask(Ida, static (backend, onSuccess, onError) => backend.DeleteAccount(onSuccess, onError)));

        In(Bo, () =>
        {
            if (startsAgain)
            {
                RestartProcess();
                GameScenes.Start();
            }
            else
            {
                BAASManager.Instance.Reconnect(static () => { }, static error => Assert.Fail(ErrorWindow.GetRawErrorMessage(error)));
            }
            StepUntil(static () => WindowManager.WindowIsVisible, 10, "he is told");
            Assert.StartsWith("Your account has been deleted", Find<Label>("TextWindow/Content/Description/Content/Text").Text, StringComparison.Ordinal);
            Answer("Close");
            WaitFor<MainNavigationSnapPanel>();
            StepUntil(() => LineOf(Bo).IsOpen, 10, "he has a new account");
            UserFlags.Save();
            LetAllGoUp();
        });
        Assert.Equal(0, AssertOwnData(Bo));
        StartAgain(Bo);
        Assert.Equal((false, false, false, 0), Of(Bo, static () =>
            (UserFlags.HasAdsRemoved, UserFlags.HasRated, UserFlags.HasSeenTutorialBlueprints, UserFlags.IntroductionTypesSeen)));
    }

    /// <summary>Tells how much experience the device shows, which must be what the server keeps for the account that is open there.</summary>
    int AssertOwnData(SeparateRun game)
    {
        var (shown, kept) = (0L, default(long?));
        In(game, () =>
        {
            shown = Profile.Instance.ExperiencePoints;
            BAASManager.Instance.LoadSingletonEntity(
                "PublicPlayerData", data => kept = ReadExperience(data), static error => Assert.Fail(ErrorWindow.GetRawErrorMessage(error)));
            StepUntil(() => kept is not null, 10, "the server has told what it keeps");
        });
        Assert.Equal(kept, shown);
        return (int)shown;
    }

    /// <summary>As when the server returns to a copy that is older than the account.</summary>
    void LoseAccount(SeparateRun game)
    {
        var lost = Of(game, static () => BAASManager.RegisteredBAASId);
        using var database = Get<IDbContextFactory<ServerDatabase>>().CreateDbContext();
        database.Identities.Where(row => row.Player == lost).ExecuteDelete();
        database.Documents.Where(row => row.Player == lost).ExecuteDelete();
        database.Records.Where(row => row.Id == lost).ExecuteDelete();
    }

    static long ReadExperience(Record data) => (long)((Record)data["profile_pub"]!)["p_exp"]!;

    void Win(SeparateRun game, int experience) => In(game, () =>
    {
        Profile.Data.ExperiencePoints += experience;
        Profile.Instance.Init();
        LetAllGoUp();
    });

    void Kill(SeparateRun game, int frames, Action<BAASManager> change)
    {
        In(game, () =>
        {
            change(BAASManager.Instance);
            Step(frames);
        });
        StartAgain(game);
    }

    void StartAgain(SeparateRun game) => In(game, () =>
    {
        RestartProcess();
        StartProgram();
        StepUntil(() => LineOf(game).IsOpen, 10, "the server lets him in again");
        LetAllGoUp();
    });

    string? LogIn(SeparateRun game, string address, string password) =>
        Ask(game, (backend, onSuccess, onError) => backend.LoginWithEmail(address, password, _ => onSuccess(), onError));
}
