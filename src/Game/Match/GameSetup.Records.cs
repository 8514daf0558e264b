namespace Quarvel.Corvane;

public sealed partial class GameSetup
{
    /// <summary>The setup as the host sends it to the client.</summary>
    public Record ToDictionary()
    {
        var record = new Record
        {
            ["rt"] = (long)RuleType,
            ["fst"] = (long)FleetSetupType,
            ["rx_kd"] = RuleSetExtensionKeepDistance ? 1L : 0L,
            ["gs_nws"] = (long)SetupNetworkState,
        };
        record.AddOrReplace("pld_1", Player1Data?.ToDictionary());
        record.AddOrReplace("pld_2", Player2Data?.ToDictionary());
        return record;
    }

    public string ExportGameDataToJSON() => Json.Write(ToDictionary());

    /// <summary>
    /// Takes over what the other device sent: on the host its player, on the guest the host's player and the rules. Damaged data, and rules or
    /// ships that do not exist, are refused with a <see cref="FormatException"/> before anything has changed.
    /// </summary>
    public void ImportGameData(Record? dictionary, bool isHost)
    {
        if (dictionary is null)
        {
            Host.Current.Log.Error("Data is null!");
            return;
        }
        if (isHost)
        {
            Player2Data = ReadPlayer(dictionary, "pld_2", isLocal: false) ?? Player2Data;
            return;
        }
        var rules = dictionary.TryGetValue("rt", out var rule) ? (RuleType)QVHelper.SafeIntCast(rule) : RuleType;
        var composition = dictionary.TryGetValue("fst", out var fleet) ? (FleetSetupType)QVHelper.SafeIntCast(fleet) : FleetSetupType;
        var keepsDistance = dictionary.TryGetValue("rx_kd", out var distance) ? QVHelper.SafeBoolCast(distance) : RuleSetExtensionKeepDistance;
        // Where nobody chooses, this device knows them itself: the server would judge its player by them.
        var isOther = GameType is { IsAgainstStranger: true } or { IsKnockout: true }
            && (rules, composition, keepsDistance) != (RuleType, FleetSetupType, RuleSetExtensionKeepDistance);
        if (dictionary.ContainsKey("rt") && RuleSet.Create(rules, GameType) is null || !Enum.IsDefined(composition) || isOther)
            throw new FormatException($"There is no match with the rules {rules} and the ships {composition}.");
        var progress = dictionary.TryGetValue("gs_nws", out var state) ? (GameSetupNetworkState)QVHelper.SafeIntCast(state) : SetupNetworkState;
        var first = ReadPlayer(dictionary, "pld_1", isLocal: false);
        // The own record comes back; what this device says of its player holds.
        var second = Player2Data is { IsLocalPlayer: true } ? Player2Data : ReadPlayer(dictionary, "pld_2", isLocal: true);

        (RuleType, SetupNetworkState) = (rules, progress);
        if (keepsDistance != RuleSetExtensionKeepDistance)
            Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(keepsDistance);
        RuleSetExtensionKeepDistance = keepsDistance;
        (Player1Data, Player2Data) = (first ?? Player1Data, second ?? Player2Data);
        if (dictionary.ContainsKey("fst"))
            TakeFleetSetupType(composition);
    }

    static HumanPlayerData? ReadPlayer(Record dictionary, string key, bool isLocal) =>
        dictionary.GetValueOrDefault(key) is Record data ? new HumanPlayerData(data) { IsLocalPlayer = isLocal } : null;

    void TakeFleetSetupType(FleetSetupType type)
    {
        if (type == FleetSetupType.Undefined)
            Host.Current.Log.Warning("Undefined FleetSetupType!");
        else if (type != FleetSetupType)
        {
            Profile.SetCurrentFleetSetupType(type);
            if (MyPlayerData is { IsLocalPlayer: true } own)
                own.FleetSetup = Profile.GetCurrentFleetSetup(type);
        }
        FleetSetupType = type;
    }
}
