namespace Quarvel.Corvane;

/// <summary>A person: account, experience, honor, rated matches and chat beside what every player has.</summary>
public class HumanPlayerData : PlayerData
{
    /// <summary>A record without a version comes from the first one that wrote such records.</summary>
    const string OldestVersion = "2.0.0";
    string? appVersion;

    public HumanPlayerData()
    {
        appVersion = Constants.AppVersion;
        Avatar = new Avatar();
    }

    public HumanPlayerData(Record dict)
    {
        if (dict.ContainsKey("summaryFriendData"))
            FromBaasPlayerDictionary(dict);
        else
            FromDictionary(dict);
    }

    /// <summary>"gt" game type, "dif" difficulty, "gw", "gl", "gd" games won, lost and drawn, "rwr" wins in a row.</summary>
    public Record? ShortStatistics { get; set; }
    public string? Id { get; set; }
    public long ExperiencePoints { get; set; }
    public int PreferredRoundLength { get; set; }
    public string? LanguageCode { get; set; } = "en";
    public HonorState HonorState { get; set; }
    public int HonorFinishedGames { get; set; }
    public int HonorUnfinishedGames { get; set; }
    public int HonorSurrenderedGames { get; set; }
    public int CurrentRatedGames { get; set; }
    public int CurrentRatedGamesScore { get; set; }
    public int CurrentQualificationGames { get; set; }
    public int CurrentQualificationScore { get; set; }

    /// <summary>Below 0 while there is no rating.</summary>
    public int BattleRating { get; set; } = -1;
    public int CurrentBattleRatedGames { get; set; } = -1;
    public ChampionshipStats? ChampionshipStats { get; set; }
    public List<AwardedTitle> QuickMatchTitles { get; } = [];
    public List<AwardedTitle> SinglePlayerTitles { get; } = [];
    public List<AwardedTitle> BattleRatedMatchTitles { get; } = [];
    public int LeaderboardRank { get; set; } = -1;
    public int UserRole { get; set; }
    public bool HideFleetSetup { get; set; }
    public bool IsRankedGame { get; set; }
    public bool IsQualifyingGame { get; set; }
    public UserOnlineStatus OnlineStatus { get; set; } = UserOnlineStatus.Unavailable;
    public ChatType ChatType { get; set; }
    public bool ChatWordFilterEnabled { get; set; } = true;

    public override string? AppVersion { get => appVersion; set => appVersion = value; }
    public override bool IsOnFire => RunningWinsInARow >= Constants.WinsInARowNeededForOnFire;
    public override int GetRank() => RuleSetSettings.Instance.GetRankForExperience(ExperiencePoints);
    public int RunningWinsInARow => QVHelper.SafeIntCast(ShortStatistics?.GetValueOrDefault("rwr"));
    public int CurrentRatedGamesAverageScore => CurrentRatedGames < 1 ? -1 : CurrentRatedGamesScore / CurrentRatedGames;
    public int CurrentQualificationGamesAverageScore => CurrentQualificationGames < 1 ? -1 : CurrentQualificationScore / CurrentQualificationGames;
    public bool HasHonorGames => HonorFinishedGames + HonorUnfinishedGames + HonorSurrenderedGames > 0;
    public bool IsEnrolledInLeaderboard => LeaderboardRank > 0;
    public bool IsThisAccountsPlayer => !string.IsNullOrEmpty(Profile.UniqueId) && Id == Profile.UniqueId;

    public HumanPlayerData StripFleetSetup()
    {
        FleetSetup = null;
        return this;
    }

    public HumanPlayerData StripShortStatistics()
    {
        ShortStatistics = null;
        return this;
    }

    public void FromBaasPlayerDictionary(Record dict)
    {
        if (dict.GetValueOrDefault("summaryFriendData") is Record summary)
            FromDictionary(summary);
        dict.Read("playerId", value => Id = QVHelper.SafeStringCast(value));
        dict.Read("playerName", value => Name = QVHelper.SafeStringCast(value));
    }

    public override void FromDictionary(Record? dict)
    {
        if (dict is null)
            return;
        base.FromDictionary(dict);
        dict.Read("id", value => Id = QVHelper.SafeStringCast(value));
        dict.Read("xp", value => ExperiencePoints = QVHelper.SafeLongCast(value));
        dict.Read("prlngth", value => PreferredRoundLength = QVHelper.SafeIntCast(value));
        dict.Read("stats", value => ShortStatistics = value as Record);
        dict.Read("lc", value => LanguageCode = QVHelper.SafeStringCast(value));
        dict.Read("ct", value => ChatType = (ChatType)QVHelper.SafeIntCast(value));
        dict.Read("wf", value => ChatWordFilterEnabled = QVHelper.SafeBoolCast(value));
        if (dict.TryGetValue("zpd_chmpstats", out var zipped))
            ChampionshipStats = new ChampionshipStats(QVZipper.UnzipObject(zipped) as Record ?? []);
        else if (dict.GetValueOrDefault("chmpstats") is Record stats)
            ChampionshipStats = new ChampionshipStats(stats);
        appVersion = dict.TryGetValue("av", out var version) ? QVHelper.SafeStringCast(version) : OldestVersion;
        HideFleetSetup |= dict.ContainsKey("hideFS");
        IsRankedGame |= dict.ContainsKey("isRankedGame");
        IsQualifyingGame |= dict.ContainsKey("isQualifyingGame");
        ReadTitles(dict, "qmTitles", QuickMatchTitles);
        ReadTitles(dict, "spTitles", SinglePlayerTitles);
        ReadTitles(dict, "brTitles", BattleRatedMatchTitles);
        InjectExtraData(dict);
        dict.Read("usrrl", value => UserRole = QVHelper.SafeIntCast(value));
        dict.Read("lbRank", value => LeaderboardRank = QVHelper.SafeIntCast(value));
    }

    public override Record ToDictionary()
    {
        var record = base.ToDictionary();
        record["id"] = Id;
        record["xp"] = ExperiencePoints.ToString(System.Globalization.CultureInfo.InvariantCulture);
        record["prlngth"] = UnitRecord.Text(PreferredRoundLength);
        record["stats"] = ShortStatistics;
        record["lc"] = LanguageCode;
        record["ct"] = (long)ChatType;
        record["wf"] = ChatWordFilterEnabled;
        record["av"] = appVersion;
        AddText("usrrl", UserRole, least: 1);
        AddText("lbRank", LeaderboardRank, least: 1);
        record.AddIfNotZero("hideFS", HideFleetSetup ? 1 : 0);
        record.AddIfNotZero("isRankedGame", IsRankedGame ? 1 : 0);
        record.AddIfNotZero("isQualifyingGame", IsQualifyingGame ? 1 : 0);
        record["h_s"] = (long)HonorState;
        record.AddIfNotZero("h_fg", HonorFinishedGames);
        record.AddIfNotZero("h_ug", HonorUnfinishedGames);
        record.AddIfNotZero("h_sg", HonorSurrenderedGames);
        record.AddIfNotZero("rg", CurrentRatedGames);
        record.AddIfNotZero("rgscore", CurrentRatedGamesScore);
        record.AddIfNotZero("qug", CurrentQualificationGames);
        record.AddIfNotZero("qugscore", CurrentQualificationScore);
        AddText("battleRating", BattleRating, least: 0);
        AddText("weeklyBattleRatedGamesPlayed", CurrentBattleRatedGames, least: 0);
        if (ChampionshipStats is not null)
            record["zpd_chmpstats"] = QVZipper.ZipObject(ChampionshipStats.ToDictionary());
        return record;

        void AddText(string key, int number, int least)
        {
            if (number >= least)
                record[key] = UnitRecord.Text(number);
        }
    }

    public override void InjectExtraData(Record dict)
    {
        dict.Read("h_s", value => HonorState = (HonorState)QVHelper.SafeIntCast(value));
        dict.Read("h_fg", value => HonorFinishedGames = QVHelper.SafeIntCast(value));
        dict.Read("h_ug", value => HonorUnfinishedGames = QVHelper.SafeIntCast(value));
        dict.Read("h_sg", value => HonorSurrenderedGames = QVHelper.SafeIntCast(value));
        dict.Read("rg", value => CurrentRatedGames = QVHelper.SafeIntCast(value));
        dict.Read("rgscore", value => CurrentRatedGamesScore = QVHelper.SafeIntCast(value));
        dict.Read("qug", value => CurrentQualificationGames = QVHelper.SafeIntCast(value));
        dict.Read("qugscore", value => CurrentQualificationScore = QVHelper.SafeIntCast(value));
        dict.Read("battleRating", value => BattleRating = QVHelper.SafeIntCast(value));
        dict.Read("weeklyBattleRatedGamesPlayed", value => CurrentBattleRatedGames = QVHelper.SafeIntCast(value));
    }

    static void ReadTitles(Record dict, string key, List<AwardedTitle> titles)
    {
        if (dict.GetValueOrDefault(key) is not List<object?> ids)
            return;
        titles.Clear();
        titles.AddRange(ids.Select(static id => new AwardedTitle(QVHelper.SafeIntCast(id))));
    }
}
