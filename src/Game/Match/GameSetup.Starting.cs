namespace Quarvel.Corvane;

public sealed partial class GameSetup
{
    public const string GameScene = "GameScene";
    bool isStarting;

    /// <summary>Which game of which tournament this is, noted as it begins or is taken up again: the tournament may go on before it ends.</summary>
    public TournamentRoom? TournamentGame { get; private set; }

    /// <summary>Raised before the match's scene is loaded.</summary>
    public static event Action<GameSetup>? Starting;

    /// <summary>Raised when two devices have met and their players come to the rules.</summary>
    public static event Action? RulesWanted;

    /// <summary>Whether a match begins or runs. Until it has ended, nobody may prepare another one: it would lose its players.</summary>
    public static bool IsInUse => gameSetup.Alive() is { isStarting: true } || MatchInterface.Existing is not null;

    /// <summary>Whether the menu stands, in which players agree on the rules.</summary>
    public static bool CanAgreeOnRules => RulesWanted is not null;

    /// <summary>Goes into the match. Asked twice, it starts once.</summary>
    public void StartGame()
    {
        if (isStarting)
            return;
        isStarting = true;
        TournamentGame = GameType.IsKnockout ? RoomServiceManager.CurrentGame : null;
        EliminationMatchSettings.ShowCurrentGameOnStartScene |= GameType.IsKnockout;
        WindowManager.KillAllWindows();
        Starting?.Invoke(this);
        AdsManager.OnGameStart(this);
        AdsManager.OnGameStartButtonPressed(this, () => Run(LoadGameScene()));
    }

    /// <summary>Takes up the match that was left. One that can't be read is reported instead.</summary>
    public static void Continue()
    {
        if (GSMSinglePlayer.GetSnapshot() is not { } snapshot)
            return;
        CorvaneNetworkManager.Kill();
        Profile.SetCurrentGameType(GameType.SinglePlayer);
        Create(snapshot).StartGame();
    }

    /// <summary>While two players agree on the rules, they are there already: what one does can name him.</summary>
    public void CreatePlayerObjectsFromSetup()
    {
        Player.KillAll();
        foreach (var data in (PlayerData?[])[Player1Data, Player2Data])
        {
            if (data is null)
                continue;
            var player = Player.CreatePlayer();
            player.PlayerData = data;
            player.Owner.SetParent(Owner);
        }
    }

    public static void ShowGameRulePanel()
    {
        WindowManager.KillAllWindows();
        RulesWanted?.Invoke();
    }

    /// <summary>The host has settled the rules. His guest's game may hang, so he need not wait for its answer.</summary>
    public static void ContinueGameRulePanel(Action? leave = null)
    {
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, leave);
        CorvaneNetworkManager.ContinueGameRulePanel();
    }

    IEnumerator<Wait> LoadGameScene()
    {
        yield return Wait.EndOfFrame;
        CorvaneNetworkManager.LoadScene(GameScene);
        var load = Host.Current.Scenes.Load(GameScene);
        yield return Wait.Until(() => load.IsDone);
        // The same setup may start a rematch.
        isStarting = false;
    }

    /// <summary>Ends a match that cannot begin. One that was stored is not offered again.</summary>
    public void Refuse(string reason, Exception? exception = null)
    {
        Host.Current.Log.Error(reason, exception);
        if (Snapshot is not null)
            GSMSinglePlayer.SetSnapshotAside("it cannot be taken up");
        MatchInterface.Current.ShowError(Texts.Of("Windows/The match could not be started."), LoadStartScene);
    }

    /// <summary>Leaves the match for the menu.</summary>
    public static void LoadStartScene()
    {
        UnseenEnd.Forget();
        MatchInterface.Existing?.ShowFaceplate(true);
        Kill();
        BaseRotationHandler.LoadStartScene(Options.GameOptions.PrefersPortraitOrientation);
    }
}
