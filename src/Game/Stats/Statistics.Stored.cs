namespace Quarvel.Corvane;

/// <summary>The record's form, in which it is stored and sent.</summary>
public sealed partial class Statistics
{
    public static string GetVersionKey(StatisticsVersion version) =>
        version == StatisticsVersion.Version21 ? "Statistics_2_1" : "Statistics";

    public void Load() => LoadVersion(CurrentVersion);

    /// <summary>What is not readable counts as not there.</summary>
    public void LoadVersion(StatisticsVersion version)
    {
        if (StoredDocument.Open(GetVersionKey(version)) is { Entries.Count: > 0 } stored)
            Read(stored, part: -1, isOtherUser: false);
    }

    public void Save(StatisticsVersion version = CurrentVersion)
    {
        StoredDocument.Write(GetVersionKey(version), ToData());
        PlayerPrefsWrapper.Save();
    }

    /// <summary>The first half, the second, or, below 0, both.</summary>
    public Record ToData(int part = -1) => StoredFields.Write(fields =>
    {
        _ = fields.Text("version", CurrentVersion.ToString());
        Visit(fields, part, isOtherUser: false);
    });

    /// <summary>What a leaderboard shows of a player's record in this mode.</summary>
    public Record ToData(GameType gameType) => StoredFields.Write(fields =>
    {
        if (gameType == GameType.SinglePlayer)
            fields.Part("sp", SinglePlayer.Visit);
        if (gameType.IsKnockout)
            VisitEliminationMatches(fields);
        if (gameType.LeaderboardType is LeaderboardType.None or LeaderboardType.Social)
            return;
        fields.Part("trnmnt", Tournament.Visit);
        fields.Part("chmshp", Championship.Visit);
        if (gameType == GameType.MultiPlayerQuickmatch)
            fields.Part("mp", people => people.Part("qm", QuickMatch.Visit));
        if (gameType == GameType.MultiPlayerBattleRatingMatch)
            fields.Part("mp", people => people.Part("brm", BattleRatedMatch.Visit));
    });

    /// <summary>Adds what a record knows to this one. That of another player is taken from any version of the game.</summary>
    public void FromData(Record? data, int part = -1, bool isOtherUser = false, bool avoidVersionCheck = false)
    {
        if (data is not null && (isOtherUser || avoidVersionCheck || IsCurrent(data)))
            Read(new RecordReader(data), part, isOtherUser);
    }

    /// <summary>Takes a half that the server has kept in place of the own one: a counter that it leaves out is 0.</summary>
    public void Replace(Record data, int part)
    {
        if (!IsCurrent(data))
            return;
        if (part != 2)
            (SinglePlayer, Tournament, Graphs) = (new(), new(), new());
        if (part != 1)
        {
            (QuickMatch, BattleRatedMatch, PlayWithFriends, LocalMultiplayer) = (new(), new(), AgainstPeople(), AgainstPeople());
            (PlayWithFriendsEliminationMatches, PublicEliminationMatches, AchievementProgress) = (new(), new(), new());
        }
        Read(new RecordReader(data), part, isOtherUser: false);
    }

    static bool IsCurrent(Record data)
    {
        var isCurrent = QVHelper.SafeStringCast(data.GetValueOrDefault("version")) == CurrentVersion.ToString();
        if (!isCurrent)
            Host.Current.Log.Warning($"Wrong statistics version, don't save! Should be: {CurrentVersion}");
        return isCurrent;
    }

    void Read(RecordReader data, int part, bool isOtherUser)
    {
        StoredFields.Read(data, fields => Visit(fields, part, isOtherUser));
        IsLoaded = true;
    }

    void Visit(StoredFields fields, int part, bool isOtherUser)
    {
        if (part is < 0 or 1)
            VisitFirstHalf(fields, isOtherUser);
        if (part is < 0 or 2)
            VisitSecondHalf(fields);
    }

    void VisitFirstHalf(StoredFields fields, bool isOtherUser)
    {
        fields.Part("sp", SinglePlayer.Visit);
        fields.Part("trnmnt", Tournament.Visit);
        // The own ones come from the server itself.
        if (!fields.IsReading || isOtherUser)
            fields.Part("chmshp", Championship.Visit);
        if (fields.IsStored("graphs"))
            Graphs = new StatsGraphs();
        fields.Part("graphs", Graphs.Visit);
    }

    void VisitSecondHalf(StoredFields fields)
    {
        fields.Part("g", VisitGeneral);
        fields.Part("i", VisitImport);
        fields.Part("med_rd", MedalCounters.Visit);
        fields.Part("mp", VisitMultiPlayer);
        VisitEliminationMatches(fields);
        fields.Part("achp", AchievementProgress.Visit);
    }

    void VisitGeneral(StoredFields fields)
    {
        AdsClicked = fields.NumberAsText("adsc", AdsClicked);
        VideosWatched = fields.NumberAsText("vdw", VideosWatched);
        TotalBlueprintsFound = fields.NumberAsText("tbpf", TotalBlueprintsFound);
    }

    void VisitImport(StoredFields fields)
    {
        ImportedWins = fields.NumberAsText("gw", ImportedWins);
        ImportedLosses = fields.NumberAsText("gl", ImportedLosses);
        ImportedGames = fields.NumberAsText("gt", ImportedGames);
    }

    void VisitMultiPlayer(StoredFields fields)
    {
        fields.Part("qm", QuickMatch.Visit);
        fields.Part("pwf", PlayWithFriends.Visit);
        fields.Part("lmp", LocalMultiplayer.Visit);
        fields.Part("hs", hotseat => HotseatGamesTotal = hotseat.NumberAsText("gt", HotseatGamesTotal));
        fields.Part("brm", BattleRatedMatch.Visit);
    }

    void VisitEliminationMatches(StoredFields fields)
    {
        if (fields.IsStored("pwfElim"))
            PlayWithFriendsEliminationMatches = new EliminationMatchGroupStatsSet();
        if (fields.IsStored("publicElim"))
            PublicEliminationMatches = new EliminationMatchGroupStatsSet();
        fields.Part("pwfElim", PlayWithFriendsEliminationMatches.Visit);
        fields.Part("publicElim", PublicEliminationMatches.Visit);
    }
}
