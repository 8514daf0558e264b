namespace Quarvel.Corvane;

public partial class GSMSinglePlayer
{
    const string SnapshotKey = "sngl_snpsht";

    public void PrepareGameForContinue()
    {
        base.PrepareGameBeforeStart();
        InterfaceManager.SetActiveGrid(1);
        InterfaceManager.SetUnitsVisibilityOnGrid(2, false);
        InterfaceManager.SetUnitsVisibilityOnGrid(1, false);
        if (IsLandscape)
            InterfaceManager.DisableSplitView();
        InterfaceManager.SetPlayerPlatesOffscreen();
    }

    /// <summary>The first lesson begins anew when it is left, and keeps its hands off a match that waits for its player.</summary>
    static bool IsStored => !TutorialManager.IsTutorialRunning;

    /// <summary>It is on the disk before the player sees the frame that has led to it.</summary>
    public static void SaveSnapshot(GameState? next = null)
    {
        if (!IsStored)
            return;
        GameStateManager.Instance.RunningStats?.Save();
        PlayerPrefsWrapper.SetString(SnapshotKey, GameSnapshot.Create(next).ToJSON());
    }

    public static bool HasSnapshot() => PlayerPrefsWrapper.HasKey(SnapshotKey);

    /// <summary>The turn in which the stored match waits; 0 for a damaged one, of which the player hears when he wants to continue.</summary>
    public static int TurnOfSnapshot =>
        Json.TryReadRecord(PlayerPrefsWrapper.GetString(SnapshotKey), out var match) ? QVHelper.SafeIntCast(match.GetValueOrDefault("turn")) : 0;

    /// <summary>The stored match. One that cannot be read is set aside, and the player is told.</summary>
    public static GameSnapshot? GetSnapshot()
    {
        if (!HasSnapshot())
            return null;
        var snapshot = StoredDocument.Read<GameSnapshot?>(SnapshotKey, static match => new GameSnapshot(Json.AsRecord(match)), static () => null);
        if (snapshot is null)
        {
            ErrorWindow.ShowWindow(Texts.Of("Windows/The saved match can't be continued. Please start a new one."));
            StoredDocument.HasUntoldDamage = false;
        }
        return snapshot;
    }

    /// <summary>Takes a match away that cannot go on. Who finds that out tells the player himself.</summary>
    public static void SetSnapshotAside(string reason)
    {
        if (HasSnapshot())
            StoredDocument.SetAside(SnapshotKey, reason);
        StoredDocument.HasUntoldDamage = false;
    }

    public static void DeleteSnapshot()
    {
        if (!HasSnapshot() || !IsStored)
            return;
        PlayerPrefsWrapper.DeleteKey(SnapshotKey);
        PlayerPrefsWrapper.Save();
    }

    void Continue(GameState state)
    {
        if (Player1!.IsDefeated || Player2!.IsDefeated)
            state = GameState.GameOver;
        switch (state)
        {
            case GameState.PreparePlayer1Turn or GameState.Player1Turn:
                ContinuesRound = state == GameState.Player1Turn;
                StateManager.SetGameState(GameState.PreparePlayer1Turn);
                break;
            case GameState.PreparePlayer2Turn or GameState.Player2Turn:
                StateManager.SetGameState(GameState.PreparePlayer2Turn);
                break;
            case GameState.PreSimultaneousPhase:
                ContinuesRound = true;
                PreparePlayer1Turn();
                ShowHud();
                StateManager.SetGameState(state);
                break;
            case GameState.GameOver:
                StateManager.SetGameState(GameState.GameOver);
                break;
            default:
                Host.Current.Log.Error($"Unhandled state: {state}");
                SetSnapshotAside($"a match cannot go on with {state}");
                InterfaceManager.ShowError(
                    Texts.Of("Windows/The saved match can't be continued. Please start a new one."), GameSetup.LoadStartScene);
                break;
        }
    }
}
