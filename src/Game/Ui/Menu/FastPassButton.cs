namespace Quarvel.Corvane.Interface;

/// <summary>Starts a match of the last mode with one press.</summary>
public static class FastPassButton
{
    const string Key = "fastpassData";

    /// <summary>Whether there is something to offer. A match that can be continued comes first.</summary>
    public static bool IsAvailable => Options.GameOptions.EnableQuickstartButton && Title is not null && !GSMSinglePlayer.HasSnapshot();

    /// <summary>The mode and the level of the last match.</summary>
    public static (GameType Type, Difficulty Difficulty)? FPData
    {
        get => StoredDocument.Read<(GameType, Difficulty)?>(Key, static document =>
        {
            var record = Json.AsRecord(document);
            return ((GameType)QVHelper.SafeIntCast(record.GetValueOrDefault("gt")), (Difficulty)QVHelper.SafeIntCast(record.GetValueOrDefault("dif")));
        }, static () => null);
        set
        {
            if (value is not { } data)
                PlayerPrefsWrapper.DeleteKey(Key);
            else
                StoredDocument.Write(Key, new Record { ["gt"] = (long)data.Type, ["dif"] = (long)data.Difficulty });
        }
    }

    /// <summary>What the button starts; none for modes into which no short way leads.</summary>
    public static string? Title => FPData switch
    {
        (GameType.SinglePlayer, Difficulty.Easy or Difficulty.Medium or Difficulty.Hard) data =>
            $"{Texts.Of("SINGLEPLAYER")} - {LocalizeHelper.Localize(data.Difficulty, LocalizeType.Name)}",
        (GameType.MultiPlayerHotSeated, _) => Texts.Of("PLAYER 1 VS PLAYER 2"),
        _ => null,
    };

    public static void SetFastPass(GameSetup setup) => FPData = (setup.GameType, setup.Difficulty);

    public static void OnButtonPressed()
    {
        switch (FPData)
        {
            case (GameType.SinglePlayer, var difficulty):
                StartSinglePlayerGame(difficulty);
                break;
            case (GameType.MultiPlayerHotSeated, _):
                ModeStart.Hotseated();
                break;
        }
    }

    static void StartSinglePlayerGame(Difficulty difficulty)
    {
        GameSetup.Kill();
        Profile.SetCurrentGameType(GameType.SinglePlayer);
        Profile.SetCurrentDifficulty(difficulty);
        FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.SinglePlayer;
        StartInterfaceManager.OpenPanel<FleetSetupPanel>();
    }
}
