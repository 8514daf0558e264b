namespace Quarvel.Corvane.Networking;

/// <summary>The connection to the opponent of a match between two devices.</summary>
public static class CorvaneNetworkManager
{
    public static void Kill() { }
    public static void OnMyTurnFinished(int turn, GameState state) { }
    public static void OnGameFinished(int turn) { }
    public static void SetRankedGame(bool isRanked) { }
    public static void RPC_SendRulesChanged(Record rules) { }
}
