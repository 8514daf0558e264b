/*
 * Opens the menu that belongs to another player and checks its entries, how it folds and what a
 * whisper sets off. The constructor gives the local player an id and makes one menu and one
 * person's box, which the tests share through fields. Show then opens the menu on that box for the
 * player "bo".
 */
namespace Quarvel.Corvane.Tests.Ui.Shared;

/// <summary>The menu on another player.</summary>
public sealed class UserContextMenuTests : GameTest
{
    readonly UserContextMenu menu;
    readonly SceneObject person;

    public UserContextMenuTests()
    {
        BAASManager.RegisteredBAASId = "ida";
        person = Kit.Box(Interface, "Person", 400, 54);
        menu = UserContextMenu.Make(Interface);
    }

    /// <summary>
    /// The whole list is compared, so the order counts too. The last flag switches the lobby chat
    /// off: of a friend's five entries in the player list, Whisper and Block go and three remain.
    /// </summary>
    [Theory]
    [InlineData(UserMenuPlace.PlayerList, false, "Challenge, Whisper, Add as friend, Block")]
    [InlineData(UserMenuPlace.PlayerList, true, "Challenge, Whisper, Profile, Remove friend, Block")]
    [InlineData(UserMenuPlace.LobbyChat, false, "Challenge, Whisper, Add as friend, Translate, Block, Report")]
    [InlineData(UserMenuPlace.LobbyChat, true, "Challenge, Whisper, Translate, Remove friend, Block, Report, Delete message", true)]
    [InlineData(UserMenuPlace.TournamentChat, true, "Translate, Report, Delete message", true)]
    [InlineData(UserMenuPlace.PlayerList, true, "Challenge, Profile, Remove friend", false, false)]
    public void It_offers_what_fits(UserMenuPlace place, bool isFriend, string entries, bool isDeveloper = false, bool hasChat = true)
    {
        Constants.TranslatorURL = "https://example.org";
        Profile.UserRole = isDeveloper ? 1 : 0;
        Options.GameOptions.EnableLobbyChat = hasChat;
        if (isFriend)
            FriendsList.AddFriend("bo");
        Show(place);
        var offered = Find("UserMenu/Menu").GetAllInTree<NormalButton>();
        Assert.Equal(entries, string.Join(", ", offered.Select(static entry => entry.Owner.Name)));
        // Tournament chat has no Challenge, so its first entry is Translate, which is not of the
        // Action kind.
        Assert.Equal(place != UserMenuPlace.TournamentChat, offered[0].Kind == ButtonKind.Action);
    }

    [Fact]
    public void A_tap_elsewhere_folds_it_and_does_nothing_else()
    {
        var taps = 0;
        person.Add(new Picture { TakesTouches = true });
        // Counts clicks that would get through the open menu to what lies beneath it.
        person.Add(new Button()).Clicked += () => taps++;
        Show(UserMenuPlace.PlayerList);
        Step();
        TapAt(new(30, 30));
        Assert.False(menu.IsOpen || menu.Owner.Active);
        Assert.Equal(0, taps);
    }

    [Fact]
    public void A_whisper_begins_where_the_lobby_listens()
    {
        string? partner = null;
        UserContextMenu.OnWhisperUser += player => partner = player.Id;
        Show(UserMenuPlace.LobbyChat);
        Step();
        Tap("Menu/Whisper");
        Assert.Equal(("bo", false), (partner, menu.IsOpen));
    }

    /// <summary>
    /// The id is the one that AddFriend gets above, which is how the menu can tell a friend.
    /// </summary>
    void Show(UserMenuPlace place) => menu.Show(new HumanPlayerData { Id = "bo", Name = "Bo <b>" }, person, place, new ChatMessage());
}
