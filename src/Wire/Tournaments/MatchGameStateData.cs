namespace Brinewake.Wire;

/// <summary>One game of a bracket: who meets whom, and what has become of it.</summary>
public sealed class MatchGameStateData
{
    static readonly string[] states =
    [
        "", "playing", "matching", "p1won", "p2won", "p1wonp2kicked", "p2wonp1kicked", "p1wonp2surrendered", "p2wonp1surrendered", "draw", "waiting",
    ];

    public MatchGameStateData() { }

    public MatchGameStateData(string player1Id, string player2Id) =>
        (Player1Id, Player2Id, GameState) = (player1Id, player2Id, MatchGameState.Matching);

    public MatchGameStateData(Record dict) => FromDictionary(dict);

    /// <summary>Empty until the player is known.</summary>
    public string Player1Id { get; set; } = "";
    public string Player2Id { get; set; } = "";
    public MatchGameState GameState { get; set; }

    /// <summary>Whether this is the final, and decided.</summary>
    public bool IsFinalGame { get; set; }

    /// <summary>None before there is one, and after a draw.</summary>
    public string? WinnerId => GameState switch
    {
        MatchGameState.ResultPlayer1Won or MatchGameState.ResultPlayer1WonPlayer2Kicked
            or MatchGameState.ResultPlayer1WonPlayer2Surrendered => Player1Id,
        MatchGameState.ResultPlayer2Won or MatchGameState.ResultPlayer2WonPlayer1Kicked
            or MatchGameState.ResultPlayer2WonPlayer1Surrendered => Player2Id,
        _ => null,
    };

    public bool IsActive() => GameState is MatchGameState.Playing or MatchGameState.Matching;
    public bool ContainsPlayer(string? playerId) => !string.IsNullOrEmpty(playerId) && (playerId == Player1Id || playerId == Player2Id);
    public string OpponentOf(string playerId) => playerId == Player1Id ? Player2Id : Player1Id;
    public bool HasMissingParticipant() => Player1Id.Length == 0 || Player2Id.Length == 0;
    public bool IsPlayerWinner(string? playerId) => ContainsPlayer(playerId) && playerId == WinnerId;

    public bool IsPlayerKicked(string? playerId) => ContainsPlayer(playerId) && GameState switch
    {
        MatchGameState.ResultPlayer1WonPlayer2Kicked => playerId == Player2Id,
        MatchGameState.ResultPlayer2WonPlayer1Kicked => playerId == Player1Id,
        _ => false,
    };

    /// <summary>Also who has kept the other one waiting for too long.</summary>
    public bool HasPlayerGivenUp(string? playerId) => ContainsPlayer(playerId) && playerId != WinnerId
        && GameState is MatchGameState.ResultPlayer1WonPlayer2Surrendered or MatchGameState.ResultPlayer2WonPlayer1Surrendered;

    /// <summary>Whether a bracket that shows one must be drawn anew for the other.</summary>
    public bool IsDifferent(MatchGameStateData other) =>
        GameState != other.GameState || Player1Id != other.Player1Id || Player2Id != other.Player2Id;

    public Record ToDictionary() => StoredFields.Write(Visit);
    public void FromDictionary(Record dict) => StoredFields.Read(new RecordReader(dict), Visit);

    void Visit(StoredFields fields)
    {
        Player1Id = fields.RareText("p1id", Player1Id) ?? "";
        Player2Id = fields.RareText("p2id", Player2Id) ?? "";
        IsFinalGame = fields.Mark("isFinalGame", IsFinalGame, true);
        GameState = (MatchGameState)Math.Max(0, Array.IndexOf(states, fields.RareText("state", states.ElementAtOrDefault((int)GameState)) ?? ""));
    }
}
