namespace Quarvel.Corvane.Interface;

/// <summary>Who has won what: the champions of each way to play, and the winners of the last month and the last week.</summary>
public sealed class HallOfFamePanel : Panel
{
    const string PageKey = "hofPageIndex";
    const int FirstPage = 1;
    static readonly (LeaderboardType Board, string Content, string Term)[] all =
    [
        (LeaderboardType.Singleplayer, GetHallOfFameContent.Singleplayer, "Ranking/Computer"),
        (LeaderboardType.Quickmatch, GetHallOfFameContent.Quickmatch, "Ranking/Strangers"),
        (LeaderboardType.BattleRatedMatch, GetHallOfFameContent.BattleRated, "Ranking/Rated"),
    ];
    readonly List<(NormalToggleButton Heading, HallOfFamePage Page)> pages = [];

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        FleetRepresentator.ShowFleet(false);
        SetCurrentPage(PlayerPrefsWrapper.GetInt(PageKey, FirstPage));
        base.PopIn(callback);
    }

    protected override void Build()
    {
        var screen = Kit.Screen(Owner, "Ranking/Hall of fame", GoBack);
        var tabs = Kit.Row(IsLandscape ? screen.Children.First() : screen, "Headings", spacing: 0);
        if (IsLandscape)
            tabs.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1.4f });
        var holder = Kit.Box(screen, "Pages").Sized(share: 1);
        for (var i = 0; i < all.Length; i++)
        {
            var index = i;
            var page = Kit.Box(holder, all[i].Content).Add(new HallOfFamePage { LeaderboardType = all[i].Board, ContentType = all[i].Content });
            pages.Add((Kit.Tab(tabs, all[i].Term, () => Choose(index)), page));
        }
    }

    void Choose(int index)
    {
        PlayerPrefsWrapper.SetInt(PageKey, index);
        SetCurrentPage(index);
    }

    void SetCurrentPage(int index)
    {
        index = Math.Clamp(index, 0, pages.Count - 1);
        for (var i = 0; i < pages.Count; i++)
        {
            pages[i].Heading.IsOn = i == index;
            pages[i].Page.Owner.Active = i == index;
        }
        pages[index].Page.Init();
    }
}
