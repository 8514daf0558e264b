namespace Quarvel.Corvane;

/// <summary>A quick match as it was: who played, how it ended, and which of the opponent's ships went down.</summary>
public sealed class MatchHistoryData
{
    const string Key = "historyQm";
    const int MaxLength = 100;
    static List<Record>? quickMatches;

    MatchHistoryData() { }
    public MatchHistoryData(Record dict) => StoredFields.Read(new RecordReader(dict), Visit);

    public HumanPlayerData? MyPlayerData { get; private set; }
    public HumanPlayerData? OpponentPlayerData { get; private set; }
    public int YourScore { get; private set; }
    public bool IsVictory { get; private set; }
    public GameOverResult GameOverResult { get; private set; }
    public int Turns { get; private set; }

    /// <summary>Their kind as "ut", and as "id" which of that kind.</summary>
    public List<Record> DestroyedUnits { get; private set; } = [];

    /// <summary>The local time of its end, in ticks.</summary>
    public long Timestamp { get; private set; }

    /// <summary>What both have won against each other until today; -1 when that is not known.</summary>
    public int YourWins => Opponent?.Wins ?? -1;
    public int OpponentWins => Opponent?.Losses ?? -1;

    /// <summary>The latest first, as they are stored: to read all of them with both fleets takes longer than a frame.</summary>
    public static IReadOnlyList<Record> QuickmatchHistory => QuickMatches;

    static List<Record> QuickMatches => quickMatches ??= StoredDocument.Read(
        Key, static list => Json.AsList(list).ConvertAll(Json.AsRecord), static () => [], static list => [.. Json.AsList(list).OfType<Record>()]);

    OpponentMatchHistoryData? Opponent => OpponentMatchHistoryData.GetOpponentMatchHistoryData(OpponentPlayerData?.Id);

    public static void ProcessMatchHistory(GameSetup setup, FinalResultData results)
    {
        if (setup.GameType != GameType.MultiPlayerQuickmatch)
            return;
        if (results.Player is not { } player)
        {
            Host.Current.Log.Error("[MatchHistoryData] player is null!");
            return;
        }
        if (player.PlayerData is not HumanPlayerData own || player.Opponent?.PlayerData is not HumanPlayerData other)
            return;
        var seen = new HumanPlayerData(other.ToDictionary());
        // As the player has seen him, whose board may have lain turned.
        seen.FleetSetup?.Rotation = (int)player.Opponent.Grid.StartLocalRotation.Z;
        var match = new MatchHistoryData
        {
            MyPlayerData = new(own.ToDictionary()), OpponentPlayerData = seen, YourScore = results.Score,
            IsVictory = results.IsWin, GameOverResult = results.GameOverResult, Turns = results.Turn,
            Timestamp = Host.Current.Clock.Now.LocalDateTime.Ticks,
            DestroyedUnits = player.Opponent.ListUnits.Where(static ship => ship.IsDestroyedShip)
                .Select(static ship => new Record { ["ut"] = (long)ship.UnitType, ["id"] = (long)ship.UnitId }).ToList(),
        };
        QuickMatches.Insert(0, StoredFields.Write(match.Visit));
        if (QuickMatches.Count > MaxLength)
            QuickMatches.RemoveAt(MaxLength);
        StoredDocument.Write(Key, QuickMatches);
    }

    /// <summary>When the player has last met somebody in a quick match, in his local time.</summary>
    public static DateTime? FindLastMeeting(string? id) =>
        QuickMatches.Find(match => match.GetValueOrDefault("oData") is Record player && id == player.GetValueOrDefault("id") as string) is { } last
            ? new DateTime(new RecordReader(last).Long("tstmp", 0)) : null;

    public static void Forget()
    {
        quickMatches = null;
        PlayerPrefsWrapper.DeleteKey(Key);
    }

    void Visit(StoredFields fields)
    {
        MyPlayerData = Player("yData", MyPlayerData);
        YourScore = fields.NumberAsText("yscore", YourScore);
        OpponentPlayerData = Player("oData", OpponentPlayerData);
        IsVictory = fields.SwitchAsText("v", IsVictory);
        GameOverResult = fields.Choice("rslt", GameOverResult);
        Turns = fields.NumberAsText("t", Turns);
        DestroyedUnits = fields.RareValue(
            "du", DestroyedUnits.Count > 0 ? DestroyedUnits : null, static list => Json.AsList(list).ConvertAll(Json.AsRecord),
            static ships => ships.ConvertAll<object?>(static ship => ship)) ?? [];
        Timestamp = fields.NumberAsText("tstmp", Timestamp);

        HumanPlayerData? Player(string key, HumanPlayerData? player) =>
            fields.RareValue(key, player, static data => new HumanPlayerData(Json.AsRecord(data)), static data => data.ToDictionary());
    }
}
