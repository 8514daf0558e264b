namespace Quarvel.Corvane.Interface;

/// <summary>Tells the winner that the beaten opponent does not get to see where his ships lay.</summary>
public static class HideFleetSetupEnabledDisplay
{
    /// <summary>Whether it holds for the match that has just ended. Only players of high ranks meet it.</summary>
    public static bool IsShown => GameSetup.IsAvailable
        && GameSetup.Instance is { ResultData.IsWin: true, OpponentPlayerData: { } opponent }
        && Options.GameOptions.OpponentHasHiddenFleetSetupClearance(opponent.GetRank())
        && Options.GameOptions.HideFleetSetupFromOpponent;

    public static void Make(SceneObject parent)
    {
        if (!IsShown)
            return;
        var row = Kit.Row(parent, "Hidden fleet");
        row.Get<Row>()!.Align = new(0.5f);
        Kit.Sign(row, Icon.Lock, Look.Quiet, 20);
        Kit.Note(row, "Your opponent does not see your fleet");
    }
}
