namespace Brinewake.Gallery.Halls;

/// <summary>A match with a stranger, who never answers.</summary>
public sealed class QuickMatch() : MatchHall(GameType.MultiPlayerQuickmatch)
{
    internal override IEnumerator<Wait> Enter()
    {
        (ChampionshipHelper.DisableQMRankedGames, QuickMatchSettings.MAXRankedQMGames, QuickMatchSettings.CurrentRankedQMGames) = (false, 20, 20);
        return base.Enter();
    }

    /// <summary>One more than counts in a week.</summary>
    public IEnumerator<Wait> UnrankedFleets()
    {
        yield return For<FleetSetupPanel>();
    }

    public IEnumerator<Wait> ChosenRank()
    {
        (RemoteConfigManager.EnableRankedQMGameToggle, QuickMatchSettings.CurrentRankedQMGames) = (true, 3);
        yield return For<FleetSetupPanel>();
    }
}
