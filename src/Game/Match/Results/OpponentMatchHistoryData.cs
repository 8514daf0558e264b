using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>What the player and one opponent have won against each other, and with which fleets he has tried.</summary>
public sealed class OpponentMatchHistoryData
{
    const string Key = "oppoMHD";
    const string CountKey = "omhd_gcount";

    /// <summary>The server keeps those who have met again; most strangers never do.</summary>
    const int GamesToTell = 2;
    static OrderedDictionary<string, OpponentMatchHistoryData>? opponents;

    public OpponentMatchHistoryData() { }
    public OpponentMatchHistoryData(Record dict) => StoredFields.Read(new RecordReader(dict), Visit);

    public int Wins { get; private set; }
    public int Losses { get; private set; }
    public int LongestWinStreak { get; private set; }
    public int LongestLoseStreak { get; private set; }

    /// <summary>Above 0 so many wins in a row, below it losses.</summary>
    public int CurrentStreak { get; private set; }
    public uint HashLastFleetSetupUsed { get; private set; }

    /// <summary>Every fleet that the player has used against this opponent, in the order of first use. It stays on this device.</summary>
    public List<uint> HashesFleetSetups { get; private set; } = [];

    public int TotalGames => Wins + Losses;
    public float WinRate => TotalGames < 1 ? -1 : Wins / (float)TotalGames;

    /// <summary>By the opponents' account ids.</summary>
    public static IReadOnlyDictionary<string, OpponentMatchHistoryData> OpponentsData => Opponents;

    static OrderedDictionary<string, OpponentMatchHistoryData> Opponents => opponents ??= new(StoredDocument.ReadRecord(Key).Select(
        static entry => KeyValuePair.Create(entry.Key, new OpponentMatchHistoryData(Json.AsRecord(entry.Value)))));

    public static OpponentMatchHistoryData? GetOpponentMatchHistoryData(string? id) => id is null ? null : Opponents.GetValueOrDefault(id);

    /// <summary>Whether the opponent of the match that is being prepared has met this placement.</summary>
    public static FleetSetupWarningType GetFleetSetupWarningType(FleetSetup fleetSetup)
    {
        if (RadioSilenceManager.IsOpponentRadioSilent) // it would tell the player that he knows this stranger
            return FleetSetupWarningType.None;
        if (!GameSetup.IsAvailable || GameSetup.Instance is not { AllowHideFleetSetup: true, OpponentPlayerData: HumanPlayerData { Id: var id } } ||
            GetOpponentMatchHistoryData(id) is not { } history)
            return FleetSetupWarningType.None;
        var hash = fleetSetup.Hash;
        return hash != 0 && hash == history.HashLastFleetSetupUsed ? FleetSetupWarningType.Red
            : history.HashesFleetSetups.Contains(hash) ? FleetSetupWarningType.Orange : FleetSetupWarningType.None;
    }

    /// <summary>Counts a match against a person with an account. A draw changes nothing.</summary>
    public static void ProcessOpponentMatchHistoryData(FinalResultData results)
    {
        if (results.Player?.Opponent?.PlayerData is not { } data)
        {
            Host.Current.Log.Error("A match without an opponent has no place in the histories.");
            return;
        }
        if (results.GameOverResult == GameOverResult.Draw || data.GetType() != typeof(HumanPlayerData)
            || ((HumanPlayerData)data).Id is not { Length: > 0 } id)
            return;
        Opponents.TryAdd(id, new OpponentMatchHistoryData());
        Opponents[id].Count(results.IsWin, results.Player.PlayerData.FleetSetup?.Hash ?? 0);
        Save();
        var games = PlayerPrefsWrapper.GetInt(CountKey) + 1;
        var isTimeToTell = games >= RemoteConfigManager.OpponentMatchDataUploadInterval;
        PlayerPrefsWrapper.SetInt(CountKey, isTimeToTell ? 0 : games);
        if (isTimeToTell)
            BAASManager.Instance.UploadOpponentsMatchHistoryData();
    }

    /// <summary>None while there is nothing that the server should know.</summary>
    public static Record? OpponentListToUploadDictionary()
    {
        var told = new Record(Opponents.Where(static opponent => opponent.Value.TotalGames >= GamesToTell)
            .Select(static opponent => KeyValuePair.Create<string, object?>(opponent.Key, opponent.Value.ToDictionary(fullData: false))));
        return told.Count > 0 ? told : null;
    }

    /// <summary>Takes the server's counts in place of those that it was told. The fleets stay known.</summary>
    public static void OpponentListFromDictionary(object? list)
    {
        var came = Json.AsRecord(list)
            .ToDictionary(static entry => entry.Key, static entry => new OpponentMatchHistoryData(Json.AsRecord(entry.Value)));
        foreach (var id in Opponents.Where(static opponent => opponent.Value.TotalGames >= GamesToTell)
            .Select(static opponent => opponent.Key).ToList())
            came.TryAdd(id, new OpponentMatchHistoryData());
        foreach (var (id, opponent) in came)
        {
            opponent.HashesFleetSetups = GetOpponentMatchHistoryData(id)?.HashesFleetSetups ?? [];
            Opponents[id] = opponent;
        }
        Save();
    }

    public static void Forget()
    {
        opponents = null;
        PlayerPrefsWrapper.DeleteKey(Key);
        PlayerPrefsWrapper.DeleteKey(CountKey);
    }

    public Record ToDictionary(bool fullData)
    {
        var record = StoredFields.Write(Visit);
        if (!fullData)
            record.Remove("hflstps");
        return record;
    }

    static void Save() => StoredDocument.Write(Key, new Record(Opponents.Select(
        static opponent => KeyValuePair.Create<string, object?>(opponent.Key, opponent.Value.ToDictionary(fullData: true)))));

    void Count(bool isWin, uint fleet)
    {
        HashLastFleetSetupUsed = fleet;
        if (!HashesFleetSetups.Contains(fleet))
            HashesFleetSetups.Add(fleet);
        (Wins, Losses) = isWin ? (Wins + 1, Losses) : (Wins, Losses + 1);
        var step = isWin ? 1 : -1;
        var endsOther = CurrentStreak * step < 0;
        var streak = endsOther ? CurrentStreak : CurrentStreak + step;
        CurrentStreak = endsOther ? step : streak;
        (LongestWinStreak, LongestLoseStreak) = (Math.Max(LongestWinStreak, streak), Math.Max(LongestLoseStreak, -streak));
    }

    void Visit(StoredFields fields)
    {
        Wins = fields.NumberAsText("w", Wins);
        Losses = fields.NumberAsText("l", Losses);
        LongestWinStreak = fields.NumberAsText("lwstrk", LongestWinStreak);
        LongestLoseStreak = fields.NumberAsText("llstrk", LongestLoseStreak);
        CurrentStreak = fields.NumberAsText("cstrk", CurrentStreak);
        HashLastFleetSetupUsed = (uint)fields.NumberAsText("hlfsu", (long)HashLastFleetSetupUsed, least: 1);
        HashesFleetSetups = fields.RareValue(
            "hflstps", HashesFleetSetups.Count > 0 ? HashesFleetSetups : null,
            static list => Json.AsList(list).ConvertAll(static hash => QVHelper.SafeUIntCast(hash)),
            static hashes => hashes.ConvertAll<object?>(static hash => hash.ToString(CultureInfo.InvariantCulture))) ?? [];
    }
}
