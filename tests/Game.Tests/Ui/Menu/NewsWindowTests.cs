using System.Text;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>What waits to be read, and the small ways that lead there.</summary>
public sealed class NewsWindowTests : MenuTest
{
    [Fact]
    public void A_line_of_news_opens_and_is_read_and_closes_the_one_before()
    {
        OpenMenu();
        News.SetOnlineNews(Json.AsList(Json.Read("""
            [
              {"data":{"id":1,"action":{"type":"openWindow","value":"Settings"},"content":{"en":{"hl":"One","desc":"First"}}}},
              {"data":{"id":2,"action":{"type":"openWindow","value":"Unheard"},"content":{"en":{"hl":"Two","desc":"Second"}}}}
            ]
            """)));
        var unread = News.UnreadCount;
        TapAndRest("Quick menu/Unfold");
        TapAndRest("Quick menu/Row/News");
        FindAndTap("Two");
        Assert.Equal(["Second"], Shown());
        FindAndTap("One");
        Assert.Equal(["First"], Shown());
        Assert.Equal(unread - 2, News.UnreadCount);
        FindAndTap("Details/Action");
        Assert.IsType<MenuPanel>(Panel.CurrentPanel);
        Assert.False(WindowManager.WindowIsVisible);

        IEnumerable<string> Shown() =>
            from label in Host.Scenes.FindAll<Label>()
            where label.Owner.Name == "Description" && label.Owner.GetInParents<NewsListEntry>() is not null
            select label.Text;
    }

    /// <summary>
    /// The list comes with the other content of the server. Without a store, or without a list that can be read, there is no heading.
    /// </summary>
    [Theory]
    [InlineData("https://store.example/app?id=", """[{"gameName":"Reef <b>","gameGenre":"Puzzle","icon":"Icon/Ship","banner":"Icon/Anchor","googleId":"a&b"}]""", true)]
    [InlineData("https://store.example/app?id=", """[{"gameName":"Reef"}]""", false)]
    [InlineData("", """[{"gameName":"Reef","gameGenre":"Puzzle","icon":"Icon/Ship","banner":"Icon/Anchor","googleId":"a"}]""", false)]
    public void The_news_shows_the_other_games_of_the_house(string store, string list, bool areShown)
    {
        Constants.StorePageURL = store;
        var content = Encoding.UTF8.GetBytes(list);
        ContentStore.Current.Save(ContentFile.Of(MoreGamesData.List, "preload", content), content);
        OpenMenu();
        NewsWindow.ShowWindow();
        Rest();
        var games = Host.Scenes.FindAll<MoreGamesEntry>();
        Assert.Equal(areShown, games.Count == 1);
        if (!areShown)
            return;
        Assert.StartsWith("https://store.example/app?id=a%26b&referrer=", games[0].GetUrl(), StringComparison.Ordinal);
        FindAndTap("Other games/More games");
        Assert.Empty(Host.Scenes.FindAll<MoreGamesEntry>());
    }

    [Fact]
    public void Messages_have_an_entry_once_there_are_some()
    {
        OpenMenu();
        TapAndRest("Tabs/Settings");
        Assert.False(Find("Entries/Inbox").Active);
        MessageServiceManager.OnMessagesReceived([new() { ["key"] = "invitation7", ["dsplnm"] = "Bo <b>", ["pid"] = "bo" }]);
        TapAndRest("Entries/Inbox");
        Assert.Equal("Bo <b>", Find<Label>("Row0/Texts/Name").Text);
        TapAndRest("Header/Back");
        Assert.IsType<MenuPanel>(Panel.CurrentPanel);
    }

    [Fact]
    public void The_quick_menu_folds_back_unless_the_player_has_touched_it()
    {
        OpenMenu();
        var menu = Find<QMStart>("Quick menu");
        Assert.False(menu.IsOpen);
        var folded = menu.Owner.Element!.Width;
        TapAndRest("Quick menu/Unfold");
        Assert.True(menu.IsOpen && menu.Owner.Element.Width > 2 * folded);
        menu.SetIsHidden(true);
        TapAndRest("Quick menu/Row/Fold");
        Assert.True(menu.IsOpen);
        menu.SetIsHidden(false);
        TapAndRest("Quick menu/Row/Fold");
        Assert.Equal((false, folded), (menu.IsOpen, menu.Owner.Element.Width));
        TapAndRest("Quick menu/Unfold");
        Press(Key.Escape);
        Assert.Equal((false, false), (menu.IsOpen, WindowManager.WindowIsVisible));
    }

    [Fact]
    public void The_rated_event_calls_once_and_then_keeps_to_a_small_button()
    {
        OpenMenu();
        BattleRatingMatchSettings.OnProcessBackendDataConstants(new() { ["MINDayOfWeek"] = 0L, ["MAXDayOfWeek"] = 6L, ["RequiredRank"] = 1L });
        SalvoEventAdDisplay.Put(Panel.CurrentPanel!.Owner, isLandscape: true);
        Step(seconds: 10);
        Assert.False(Find("Rated event/Banner").Active);
        Step(seconds: 6);
        TapAndRest("Rated event/Banner/Close");
        Step(seconds: 1);
        TapAndRest("Rated event/Show");
        TapAndRest("Tabs/Fleet");
        TapAndRest("Tabs/Battle");
        Assert.Equal((false, true), (Find("Rated event/Banner").Active, Find("Rated event/Show").Active));
    }

    [Fact]
    public void Nobody_is_called_to_a_rated_event_whose_days_no_server_has_told()
    {
        OpenMenu();
        BattleRatingMatchSettings.SetRequiredRank(1);
        SalvoEventAdDisplay.Put(Panel.CurrentPanel!.Owner, isLandscape: true);
        Step(seconds: 16);
        Assert.False(Find("Rated event/Banner").Active);
    }
}
