namespace Brinewake.Gallery.Halls;

/// <summary>Where the player stands, and who has won.</summary>
public sealed class Ranking : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        BAASManager.Existing?.Kill(); // that of the last screen
        NetworkerTypes.Online = static () => new OnlineNetworker();
        BAASManager.RegisteredBAASId = MadeUp.OwnId;
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationSnapPanel>();
        MadeUpServer.Start([]).Boards = MadeUp.Board;
    }

    public IEnumerator<Wait> RankingStrangers() => Open<LeaderboardPanel>("lbPageIndex", 0);

    /// <summary>They pay no gold, but medals and points.</summary>
    public IEnumerator<Wait> RankingForPoints()
    {
        for (var open = Open<LeaderboardPanel>("lbPageIndex", 1); open.MoveNext();)
            yield return open.Current;
        Panel.CurrentPanel!.Owner.GetAllInTree<SmallSquareButton>().Find(static button => button.Owner.Name == "Other")!.Click();
        yield return Wait.Seconds(0.5);
    }

    public IEnumerator<Wait> RankingFriends() => Open<LeaderboardPanel>("lbPageIndex", 2);
    public IEnumerator<Wait> RankingRated() => Open<LeaderboardPanel>("lbPageIndex", 3);

    public IEnumerator<Wait> RankingOfLastSeason()
    {
        Leaderboard.BattleRatedMatchSeason = "battleratedmatch_season";
        for (var open = Open<LeaderboardPanel>("lbPageIndex", 3); open.MoveNext();)
            yield return open.Current;
        Panel.CurrentPanel!.Owner.FindInTree("Boards")!.GetAllInTree<NormalButton>()[2].Click();
        yield return Wait.Seconds(0.5);
    }

    public IEnumerator<Wait> RankingEmpty()
    {
        Server.Boards = static _ => new([], 0);
        return Open<LeaderboardPanel>("lbPageIndex", 2);
    }

    public IEnumerator<Wait> RankingFailed()
    {
        Server.Boards = null;
        return Open<LeaderboardPanel>("lbPageIndex", 0);
    }

    public void RankingWindow() => LeaderboardWindow.ShowWindow(LeaderboardType.Singleplayer);

    public IEnumerator<Wait> HallOfFame()
    {
        Server.HallOfFame = MadeUp.HallOfFame();
        return Open<HallOfFamePanel>("hofPageIndex", 1);
    }

    public IEnumerator<Wait> HallOfFameEmpty()
    {
        Server.HallOfFame = new();
        return Open<HallOfFamePanel>("hofPageIndex", 1);
    }

    static MadeUpServer Server => (MadeUpServer)BAASManager.Instance;

    static IEnumerator<Wait> Open<T>(string key, int page) where T : Panel
    {
        PlayerPrefsWrapper.SetInt(key, page);
        StartInterfaceManager.OpenPanel<T>();
        yield return For<T>();
        yield return Wait.Seconds(0.5);
    }
}
