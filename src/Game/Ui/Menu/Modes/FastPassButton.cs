namespace Quarvel.Corvane.Interface;

/// <summary>Starts a match of the last mode with one press.</summary>
public static class FastPassButton
{
    const string Key = "fastpassData";

    /// <summary>Whether there is something to offer. A match that can be continued comes first.</summary>
    public static bool IsAvailable => Options.GameOptions.EnableQuickstartButton && Title is not null && !GSMSinglePlayer.HasSnapshot();

    public static FastPassData? FPData
    {
        get => StoredDocument.Read(Key, static document => FastPassData.FromDictionary(Json.AsRecord(document)), static () => null);
        set
        {
            if (value is null)
                PlayerPrefsWrapper.DeleteKey(Key);
            else
                StoredDocument.Write(Key, value.ToDictionary());
        }
    }

    /// <summary>What the button starts; none for modes into which no short way leads.</summary>
    public static string? Title => FPData switch
    {
        { GameType: GameType.SinglePlayer, Difficulty: (Difficulty.Easy or Difficulty.Medium or Difficulty.Hard) and var level } =>
            $"{Texts.Of("SINGLEPLAYER")} · {LocalizeHelper.Localize(level, LocalizeType.Name)}",
        { GameType: (GameType.MultiPlayerQuickmatch or GameType.MultiPlayerPlayWithFriends or { IsLocalMultiplayer: true }) and var type }
            when ModeStart.Of(type) is { IsThere: true } mode => Texts.Of(mode.Name),
        _ => null,
    };

    public static void SetFastPass(GameSetup setup) => FPData = new FastPassData(setup.GameType, setup.Difficulty);

    /// <summary>Against the computer the level is chosen already, so only the fleet is missing.</summary>
    public static void OnButtonPressed()
    {
        if (Title is null || FPData is not { } last)
            return;
        if (last.GameType == GameType.SinglePlayer)
            ModeChecks.Local(() => StartSinglePlayerGame(last.Difficulty));
        else
            ModeStart.Of(last.GameType).Begin();
    }

    static void StartSinglePlayerGame(Difficulty difficulty)
    {
        ModeStart.Clear(GameType.SinglePlayer);
        Profile.SetCurrentDifficulty(difficulty);
        FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.SinglePlayer;
        StartInterfaceManager.OpenPanel<FleetSetupPanel>();
    }
}
