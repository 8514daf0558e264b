using Quarvel.Corvane.Networking;

namespace Brinewake.Gallery.Halls;

/// <summary>What leads to matches through the server. No server is asked.</summary>
public sealed class Online : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationSnapPanel>();
    }

    public IEnumerator<Wait> Search()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.MultiPlayerQuickmatch, RuleType.Streak, FleetSetupType.Standard);
        MatchmakingWindow.ShowWindow(new SceneObject("Search").Add(new OnlineNetworker()).Matchmaker);
        yield return Wait.Seconds(2.5);
        new RoomMatchmakingSearch("", shownClass: MatchmakingClasses.Tier2).RaiseMatchmakingSearchChanged();
        yield return Wait.Seconds(2);
    }
}
