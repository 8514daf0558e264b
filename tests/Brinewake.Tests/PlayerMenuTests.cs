using Brinewake.Server.Content;
using Quarvel.Corvane;
using Quarvel.Corvane.Chat;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>What Ida does with Bo by the menu on him, and what he notices of it.</summary>
public sealed class PlayerMenuTests : TwoPlayerTest
{
    [Fact]
    public void A_stranger_becomes_a_friend_whose_record_she_reads_until_she_removes_him()
    {
        Choose(Ida, Bo, "Add as friend");
        In(Ida, () => Answer("Close"));
        Assert.Equal((true, false), (Of(Ida, () => FriendsList.HasFriend(IdOf(Bo))), Of(Bo, () => FriendsList.HasAnyFriend)));

        Choose(Ida, Bo, "Profile");
        In(Ida, () =>
        {
            StepUntil(static () => WindowManager.CurrentWindow is UserStateWindow, 10, "Bo's record shows, who has never played");
            Answer("Close");
        });

        Choose(Ida, Bo, "Remove friend");
        In(Ida, () =>
        {
            Answer("Delete");
            StepUntil(static () => !FriendsList.HasAnyFriend, 10, "Bo is a stranger again");
        });
    }

    [Fact]
    public void Who_is_blocked_is_gone_for_both_until_he_is_let_back_in()
    {
        var (ida, bo) = (IdOf(Ida), IdOf(Bo));
        Assert.Null(Ask(Bo, static (backend, onSuccess, onError) => backend.ChangeDisplayName("Bosun Bo", _ => onSuccess(), onError)));
        Assert.Null(Ask(Bo, (backend, onSuccess, onError) => backend.AddFriend(ida, onSuccess, onError)));
        Assert.Equal((true, true), (IsFound(), SeesIda()));

        Choose(Ida, Bo, "Block");
        In(Ida, () => Answer("Yes"));
        Step(seconds: 4);
        Assert.Equal((false, false), (IsFound(), SeesIda()));

        In(Ida, () =>
        {
            BlacklistWindow.ShowWindow(WindowPriority.None);
            Step(seconds: 1);
            Tap("Row0/Unblock");
            Answer("Yes");
            Answer("Close");
        });
        Step(seconds: 4);
        Assert.Equal((true, true), (IsFound(), SeesIda()));

        bool IsFound() =>
            List(Ida, static (backend, found, failed) => backend.SearchFriend("osun", found, failed))
                .Exists(player => player.Id == bo && player.OnlineStatus == UserOnlineStatus.Online);

        bool SeesIda() =>
            List(Bo, static (backend, found, failed) => backend.GetFriendslist(found, failed)).Single().OnlineStatus != UserOnlineStatus.Offline;
    }

    [Fact]
    public void His_words_in_the_lobby_lead_to_him()
    {
        In(Bo, () =>
        {
            EnterLobby();
            Tap("Global/Chat/Input/Words");
            Type("Barnacles!");
            Press(Key.Enter);
            Step(seconds: 1);
        });
        var content = Directory.CreateDirectory(Get<ContentFiles>().Folders[0]).FullName;
        File.WriteAllText(Path.Combine(content, "developers.json"), $"[\"{IdOf(Ida)}\"]");
        In(Ida, () =>
        {
            Profile.UserRole = 1;
            EnterLobby();
            OpenMenu();
            Press(Key.Escape);
            Step(seconds: 1);
            Assert.True(Panel.CurrentPanel is PWFParentPanel { UserMenu.IsOpen: false });
            Tell("Whisper");
            Tap("Whispers/Chat/Input/Words");
            Type("Language!");
            Press(Key.Enter);
        });
        In(Bo, () => StepUntil(static () => Conversations.Whispers is [{ Unread: 1 }], 10, "Bo is whispered to"));
        In(Ida, () =>
        {
            Tap("Headings/TabGlobal");
            Tell("Report");
            Step(seconds: 1);
            Type("He swears.");
            Answer("OK");
            StepUntil(() => Host.Scenes.FindAll<Label>().Exists(static label => label.Text == "Thank you. Somebody will read it."), 10, "it is sent");
            Tell("Delete message");
            Answer("Delete");
            StepUntil(() => Find("Global/Chat").GetInTree<ChatChannelView>()!.GetEntries().Count == 0, 10, "his words are gone");
        });

        void EnterLobby()
        {
            (EnterLobbyCover.HasCoverUnlocked, UserFlags.IsLobbyChatGiven) = (true, true);
            PlayerPrefsWrapper.SetInt("PWFLP_lpvt", (int)PWFLobbyPanelViewType.SplitView);
            Tap("WITH A FRIEND");
            WaitFor<PWFParentPanel>();
            Step(seconds: 1);
        }

        void Tell(string entry)
        {
            OpenMenu();
            Tap("UserMenu/Menu/" + entry);
        }

        void OpenMenu()
        {
            Step(seconds: 1);
            Tap("Global/Chat/Channel/Talk/Content/Row0");
            Step();
        }
    }

    string IdOf(SeparateRun game) => Of(game, static () => BAASManager.Instance.Account.BaasId!);

    List<HumanPlayerData> List(SeparateRun game, Action<BAASManager, Action<List<Record>>, Action<Dictionary<string, List<string>>>> ask)
    {
        List<Record> listed = [];
        Assert.Null(Ask(game, (backend, done, failed) => ask(backend, players =>
        {
            listed = players;
            done();
        }, failed)));
        return FriendsList.ConvertToHumanPlayerData(listed);
    }

    /// <summary>Opens the menu in a list, and taps one of its entries.</summary>
    void Choose(SeparateRun game, SeparateRun other, string entry)
    {
        var player = Of(other, static () => Profile.GetPlayerData());
        In(game, () =>
        {
            var panel = Panel.CurrentPanel!.Owner;
            UserContextMenu.Make(panel, "Test menu").Show(player, Kit.Box(panel, "Person", 300, 50), UserMenuPlace.PlayerList);
            Step();
            Tap("Menu/" + entry);
            Find("Test menu").Destroy();
            Step(seconds: 1);
        });
    }
}
