namespace Quarvel.Corvane;

public abstract partial class GameStateMachine
{
    const int ShortRound = 5;

    /// <summary>Seconds beyond a round after which somebody is silent. A lost line is found out before, or no way would lead back.</summary>
    const int LeastPatience = 20;
    static int clientTimeout = 60;
    CountdownTimer? timerTimeout;
    Action?[]? customCallbacks;

    /// <summary>Rounds shorter than this get no warning before their end.</summary>
    public static int MINRoundLengthForSecondsBeforeEndCallbackActivation { get; set; } = 10;
    public static int SecondsBeforeCountDownEnd { get; set; } = 3;

    /// <summary>So often may a player let his time run low before his rounds get short.</summary>
    public static int MINCountForReduction { get; set; } = 3;

    protected int CountForcedAIShot { get; set; }
    protected int CountSecondsBeforeEndThresholdHit { get; private set; }

    public static int GetClientTimeout() => clientTimeout;

    public bool IsEnterBackgroundTresholdReached =>
        RemoteConfigManager.EnterBackgroundTreshold >= 1 && CountEnteredBackground >= RemoteConfigManager.EnterBackgroundTreshold;

    public virtual int GetRoundLength() =>
        CountForcedAIShot > 2 || CountSecondsBeforeEndThresholdHit >= MINCountForReduction ? ShortRound : GameSetup.Instance.GetRoundLength();

    public void OnSecondsBeforeRoundTimerEnds() => CountSecondsBeforeEndThresholdHit++;
    public virtual void OnTimeoutTimerFinished() { }

    public void CreateTimoutTimer()
    {
        if (timerTimeout.Alive() is null && clientTimeout >= 1)
            timerTimeout = new SceneObject("TimeoutTimer").Add(new CountdownTimer { PauseTimerInBackground = true });
    }

    public void SetTimeoutTimer()
    {
        if (clientTimeout > 0)
            SetTimeoutTimer(clientTimeout, OnTimeoutTimerFinished);
    }

    public void SetTimeoutTimer(int seconds, Action callback) => timerTimeout.Alive()?.SetCountdown(seconds, callback);
    public void StopTimeoutTimer() => timerTimeout.Alive()?.StopCountdownTimer();

    public void KillTimeoutTimer()
    {
        timerTimeout.Alive()?.Owner.Destroy();
        timerTimeout = null;
    }

    protected void CreateCustomCallbacks(int count) => customCallbacks = new Action?[count];

    public void SetCustomCallback(int index, Action action)
    {
        if (customCallbacks is not null && index >= 0 && index < customCallbacks.Length)
            customCallbacks[index] = action;
        else
            Host.Current.Log.Error(" customCallbacks is null or index is out of bounds!");
    }

    /// <summary>Once.</summary>
    protected void RunCustomCallback(int index)
    {
        var callback = customCallbacks?[index];
        customCallbacks?[index] = null;
        callback?.Invoke();
    }

    /// <summary>The rules screen chose another rule type.</summary>
    public virtual void OnRulesetChanged(RuleType rType)
    {
        UpdateRuleType(rType);
        if (!GameSetup.Instance.GameType.IsOnOneDevice)
        {
            var setup = GameSetup.Instance;
            CorvaneNetworkManager.RPC_SendRulesChanged(new Record
            {
                ["r"] = (long)setup.RuleType, ["t"] = (long)setup.TimerTurn, ["xkd"] = setup.RuleSetExtensionKeepDistance ? 1L : 0L,
                ["fst"] = (long)setup.FleetSetupType,
            });
        }
    }

    public virtual void OnRoundLengthChanged(int length)
    {
        UpdateRoundLength(Player.MyPlayer, length);
        if (!GameSetup.Instance.GameType.IsOnOneDevice)
            CorvaneNetworkManager.RPC_SendRulesChanged(new Record { ["t"] = (long)GameSetup.Instance.TimerTurn });
    }

    /// <summary>What cannot be read, and rules that do not exist, change nothing.</summary>
    public virtual void Network_OnReceivedRules(Record? data)
    {
        if (data is null)
        {
            Host.Current.Log.Error("GSM: Network_OnReceivedRules: data is null!");
            return;
        }
        try
        {
            data.Read("t",
                value => UpdateRoundLength(Player.MyOpponent, RuleSetSettings.Instance.ClampPreferredRoundLength(QVHelper.SafeIntCast(value))));
            if (GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch)
                return;
            data.Read("r", value => UpdateRuleType((RuleType)QVHelper.SafeIntCast(value)));
            data.Read("xkd", value => UpdateRuleSetExtensionKeepDistance(QVHelper.SafeBoolCast(value)));
        }
        catch (Exception exception) when (Json.IsDamage(exception))
        {
            Host.Current.Log.Warning($"The opponent's rules are not readable: {exception.Message}");
        }
    }

    public void UpdateRuleType(RuleType newRuleType)
    {
        var setup = GameSetup.Instance;
        if (RuleSet.RuleType == newRuleType || RuleSet.Create(newRuleType, setup.GameType) is not { } rules)
            return;
        setup.RuleType = newRuleType;
        RuleSet = rules;
        RuleSet.Init(this, setup);
        InterfaceManager.HandleAmmoInterfaceAvailability();
        if (!setup.GameType.IsOnOneDevice && !Player1!.IsMe)
            Observer.RaiseEvent_NetworkPlayerChangedRuleType(Player.MyOpponent, newRuleType);
    }

    public static void UpdateRoundLength(Player? player, int length)
    {
        if (player?.PlayerData is not HumanPlayerData human || human.PreferredRoundLength == length)
            return;
        human.PreferredRoundLength = length;
        SetClientTimeout(GameSetup.Instance);
        Observer.RaiseEvent_NetworkPlayerChangedPreferredRoundLength(player, length);
    }

    public void UpdateRuleSetExtensionKeepDistance(bool isKeepDistance)
    {
        var setup = GameSetup.Instance;
        if (setup.RuleSetExtensionKeepDistance == isKeepDistance)
            return;
        setup.RuleSetExtensionKeepDistance = isKeepDistance;
        if (setup.GameType.IsOnOneDevice || Player1!.IsMe)
            return;
        if (!setup.RuleSetExtensionKeepDistanceOverrideIsSet())
            setup.SetRuleSetExtensionKeepDistanceOverride(Profile.Instance.CurrentRuleSetExtensionKeepDistanceEnabled);
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(isKeepDistance);
        Observer.RaiseEvent_NetworkPlayerChangedRuleSetKeepDistance(Player.MyOpponent, isKeepDistance);
    }

    /// <summary>Twice the length of a round, unless the server sets another factor. Where it judges who has left, no less than it waits.</summary>
    static void SetClientTimeout(GameSetup setup)
    {
        clientTimeout = (int)MathF.Round(RemoteConfigManager.ClientTimeoutFactor * 0.01f * setup.GetRoundLength(), MidpointRounding.ToEven);
        if (clientTimeout <= 0)
            return;
        clientTimeout = Math.Max(clientTimeout, setup.GetRoundLength() + LeastPatience);
        if (setup.GameType is GameType.MultiPlayerBattleRatingMatch or { IsKnockout: true })
            clientTimeout = Math.Max(clientTimeout, (int)RatedSalvo.Patience.TotalSeconds);
    }
}
