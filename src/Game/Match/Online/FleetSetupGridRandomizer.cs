using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// Turns the board of a stranger, so that who always hides his ships in the same corner is not found there each time. Only the view turns:
/// both devices name the same tiles. A match that goes on after a break keeps its turn.
/// </summary>
public sealed class FleetSetupGridRandomizer : Component
{
    const string Key = "FleetSetupGridRandomizerData";
    const int Quarter = 90;

    protected override void Created()
    {
        Observer.On_GameStarted += OnGameStarted;
        Observer.On_GameOver_ResultsProceeded += OnGameOverResultsProceeded;
    }

    protected override void Destroyed()
    {
        Observer.On_GameStarted -= OnGameStarted;
        Observer.On_GameOver_ResultsProceeded -= OnGameOverResultsProceeded;
    }

    static void OnGameStarted(GameSetup setup)
    {
        if (RemoteConfigManager.DisableFleetSetupGridRandomizer || setup.GameType != GameType.MultiPlayerQuickmatch
            || Player.MyOpponent is not { Grid: var board })
            return;
        if (!setup.IsReconnecting || !PlayerPrefsWrapper.HasKey(Key))
            StoredDocument.Write(Key, new Record { ["rotation"] = (long)(Quarter * Host.Current.Chance.Range(0, 4)) });
        board.StartLocalRotation = board.Pose.Angles = new Vector3(
            0, 0, QVHelper.SafeFloatCast(StoredDocument.ReadRecord(Key).GetValueOrDefault("rotation", 0L)));
    }

    static void OnGameOverResultsProceeded(FinalResultData results) => PlayerPrefsWrapper.DeleteKey(Key);
}
