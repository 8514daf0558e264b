namespace Quarvel.Corvane;

/// <summary>
/// The player's lifetime record: what he has done in every way to play. It is stored whole, and the server keeps it in two halves.
/// </summary>
public sealed partial class Statistics
{
    /// <summary>Stands in place of a figure that is not counted.</summary>
    public const int StatisticDoesntExistError = -666;
    const StatisticsVersion CurrentVersion = StatisticsVersion.Version21;

    /// <summary>Whether anything was read into it.</summary>
    public bool IsLoaded { get; private set; }

    public SinglePlayerStats SinglePlayer { get; private set; } = new();

    /// <summary>Matches against strangers, where neither composition nor rules make a difference.</summary>
    public MultiplayerStatsSet QuickMatch { get; private set; } = new();
    public MultiplayerStatsSet BattleRatedMatch { get; private set; } = new();
    public FleetSetupTypeStatsSets PlayWithFriends { get; private set; } = AgainstPeople();
    public FleetSetupTypeStatsSets LocalMultiplayer { get; private set; } = AgainstPeople();

    /// <summary>Matches of two people at one screen; nothing else is counted of them.</summary>
    public int HotseatGamesTotal { get; private set; }

    public int AdsClicked { get; private set; }
    public int VideosWatched { get; private set; }
    public int TotalBlueprintsFound { get; set; }

    /// <summary>Taken over from the first version of the game, which counted nothing else.</summary>
    public int ImportedWins { get; private set; }
    public int ImportedLosses { get; private set; }
    public int ImportedGames { get; private set; }

    public TournamentStats Tournament { get; private set; } = new();
    public ChampionshipStats Championship { get; private set; } = new();
    public EliminationMatchGroupStatsSet PlayWithFriendsEliminationMatches { get; private set; } = new();
    public EliminationMatchGroupStatsSet PublicEliminationMatches { get; private set; } = new();
    public StatsGraphs Graphs { get; private set; } = new();
    public AchievementProgressStats AchievementProgress { get; private set; } = new();
    public MedalCounters MedalCounters { get; private set; } = new();

    /// <summary>All sets of counters, always in the same order.</summary>
    IEnumerable<StatsSet> Sets => [.. SinglePlayer.Sets, .. PlayWithFriends.Sets, .. LocalMultiplayer.Sets, QuickMatch, BattleRatedMatch];

    public void CountAdClick() => AdsClicked++;
    public void CountVideo() => VideosWatched++;

    /// <summary>The counters of such a match; none for a match of which nothing is counted.</summary>
    public StatsSet? GetStatsSet(GameType gameType, FleetSetupType fleetSetupType, RuleType ruleType, Difficulty difficulty)
    {
        var set = gameType switch
        {
            GameType.SinglePlayer => SinglePlayer[difficulty]?[fleetSetupType]?[ruleType],
            GameType.MultiPlayerQuickmatch => QuickMatch,
            GameType.MultiPlayerBattleRatingMatch => BattleRatedMatch,
            { IsNearby: true } => LocalMultiplayer[fleetSetupType]?[ruleType],
            { IsBetweenFriends: true } => PlayWithFriends[fleetSetupType]?[ruleType],
            _ => null,
        };
        if (set is null)
            Host.Current.Log.Warning($"There's no stats set for {gameType} {difficulty} {fleetSetupType} {ruleType}!");
        return set;
    }

    public void CountHotseatGame() => HotseatGamesTotal++;

    /// <summary>Takes over what the first version of the game has counted, without the matches that are counted here, too.</summary>
    public void Import(int won, int lost)
    {
        var known = StatsSet.SumOf([QuickMatch, .. SinglePlayer.Parts.Select(static level => level[FleetSetupType.Standard]![RuleType.Chain]!)]);
        ImportedGames = won + lost;
        (ImportedWins, ImportedLosses) = (Math.Max(0, won - known.Wins), Math.Max(0, lost - known.Losses));
    }

    /// <summary>Takes over what the server counts itself.</summary>
    public void ImportBaasStatistics(Record stats) => Championship.FromBaasDictionary(stats);

    /// <summary>The same for tournaments and their points for adornments.</summary>
    public void ImportV20RelatedStatistics(Record stats) => Tournament.FromBAAS(stats);

    /// <summary>For the next account.</summary>
    public void ForgetBaasStatistics() => (Championship, Tournament) = (new(), new());

    /// <summary>An empty record, to be read once more. What the server counts itself stays, since it is in no record.</summary>
    public Statistics Anew() => new() { Championship = Championship };

    static FleetSetupTypeStatsSets AgainstPeople() => new(static () => new MultiplayerStatsSet());
}
