namespace Quarvel.Corvane;

public sealed partial class GameSetup
{
    /// <summary>The setup as the host sends it to the client.</summary>
    public Record ToDictionary()
    {
        var record = new Record
        {
            ["rt"] = (long)ruleType,
            ["fst"] = (long)fleetSetupType,
            ["rx_kd"] = ruleSetExtensionKeepDistance ? 1L : 0L,
            ["gs_nws"] = (long)setupNetworkState,
        };
        record.AddOrReplace("pld_1", Player1Data?.ToDictionary());
        record.AddOrReplace("pld_2", Player2Data?.ToDictionary());
        return record;
    }

    public string ExportGameDataToJSON() => Json.Write(ToDictionary());

    /// <summary>Takes over what the host sent. A rule type without rules is refused here, with a <see cref="FormatException"/>.</summary>
    public void ImportGameData(Record? dictionary, bool isHost)
    {
        if (dictionary is null)
        {
            Host.Current.Log.Error("Data is null!");
            return;
        }
        dictionary.Read("rt", value =>
        {
            var type = (RuleType)QVHelper.SafeIntCast(value);
            ruleType = RuleSet.Create(type, gameType) is null ? throw new FormatException($"There are no rules for {value}.") : type;
        });
        dictionary.Read("rx_kd", value =>
        {
            var keepsDistance = QVHelper.SafeBoolCast(value);
            if (keepsDistance != ruleSetExtensionKeepDistance)
                Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(keepsDistance);
            ruleSetExtensionKeepDistance = keepsDistance;
        });
        dictionary.Read("gs_nws", value => setupNetworkState = (GameSetupNetworkState)QVHelper.SafeIntCast(value));
        if (dictionary.GetValueOrDefault("pld_1") is Record first)
            Player1Data = new HumanPlayerData(first) { IsLocalPlayer = isHost };
        if (dictionary.GetValueOrDefault("pld_2") is Record second)
            Player2Data = new HumanPlayerData(second) { IsLocalPlayer = !isHost };
        dictionary.Read("fst", value => TakeFleetSetupType((FleetSetupType)QVHelper.SafeIntCast(value)));
    }

    void TakeFleetSetupType(FleetSetupType type)
    {
        if (type == FleetSetupType.Undefined)
            Host.Current.Log.Warning("Undefined FleetSetupType!");
        else if (type != fleetSetupType)
        {
            Profile.SetCurrentFleetSetupType(type);
            if (MyPlayerData is { IsLocalPlayer: true } own)
                own.FleetSetup = Profile.GetCurrentFleetSetup(type);
        }
        fleetSetupType = type;
    }
}
