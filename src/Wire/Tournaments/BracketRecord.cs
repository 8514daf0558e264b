namespace Brinewake.Wire;

/// <summary>
/// A knockout tournament as it is stored and travels: its rules and the games of its rounds. The game knows more of it
/// (<c>EliminationMatchData</c>); the server reads and writes it by this class.
/// </summary>
public class BracketRecord
{
    /// <summary>All that there are. With another number some would meet nobody.</summary>
    public static readonly IReadOnlyList<int> Sizes = [4, 8];

    public BracketRecord() { }
    public BracketRecord(Record dict) => FromDictionary(dict);

    public int MaxParticipants { get; set; } = 4;

    /// <summary>By their names: "ruleType", "fleetSetupType" and perhaps "keepDistance".</summary>
    public virtual Record? Rules { get; set; }

    /// <summary>Whether strangers have met in it, and nobody has invited them.</summary>
    public bool IsPublicMatch { get; set; }

    /// <summary>None before the server has made the tournament.</summary>
    public string? MatchId { get; set; }

    /// <summary>Rises with each change on the server.</summary>
    public int Version { get; set; }

    public OrderedDictionary<string, MatchGameStateData>? Round1 { get; set; }
    public OrderedDictionary<string, MatchGameStateData>? Round2 { get; set; }
    public OrderedDictionary<string, MatchGameStateData>? Round3 { get; set; }

    public bool HasKnownSize => Sizes.Contains(MaxParticipants);

    /// <summary>Those that exist, from the first one on.</summary>
    public IEnumerable<OrderedDictionary<string, MatchGameStateData>> AllRounds =>
        new[] { Round1, Round2, Round3 }.OfType<OrderedDictionary<string, MatchGameStateData>>();

    public MatchGameStateData? GetMatchGameStateData(int roundNumber, int gameNumber) =>
        FindRound(roundNumber)?.GetValueOrDefault(EliminationMatchRoundAndGame.NameOfGame(gameNumber));

    public MatchGameStateData? GetFinalMatchGameStateData() => GetMatchGameStateData(MaxParticipants == 4 ? 2 : 3, 1);

    /// <summary>The game in which it is this player's turn to play.</summary>
    public EliminationMatchRoundAndGame GetCurrentlyActiveRoundAndGameForPlayer(string? playerId)
    {
        for (var round = 1; round <= 3; round++)
        {
            foreach (var (key, game) in FindRound(round) ?? [])
            {
                if (game.ContainsPlayer(playerId) && game.IsActive())
                    return new EliminationMatchRoundAndGame(round, key[^1] - '0', game);
            }
        }
        return default;
    }

    public Record? GetCurrentlyActiveRoundAndGameForPlayerAsDictionary(string? playerId) =>
        GetCurrentlyActiveRoundAndGameForPlayer(playerId).ToDictionary();

    public bool IsPlayerKickedFromMatch(string? id) => AllRounds.Any(round => round.Values.Any(game => game.IsPlayerKicked(id)));

    /// <summary>Lets chance decide who meets whom in the first round.</summary>
    /// <param name="pick">Gives a number below the one that it gets.</param>
    public void DrawFirstRound(IEnumerable<string> playerIds, Func<int, int> pick)
    {
        var (pool, drawn) = (playerIds.ToList(), new List<string>());
        while (drawn.Count < MaxParticipants)
        {
            var index = pick(pool.Count);
            drawn.Add(pool[index]);
            pool.RemoveAt(index);
        }
        (drawn[0], drawn[1]) = (drawn[1], drawn[0]);
        Round1 = [];
        for (var game = 1; game <= MaxParticipants / 2; game++)
            Round1.Add(EliminationMatchRoundAndGame.NameOfGame(game), new MatchGameStateData(drawn[2 * game - 2], drawn[2 * game - 1]));
    }

    public virtual Record ToDictionary() => StoredFields.Write(Visit);

    /// <summary>What is not there stays as it is.</summary>
    public void FromDictionary(Record dict) => StoredFields.Read(new RecordReader(dict), Visit);

    /// <summary>Who takes part travels between the rules and the games, where somebody knows it.</summary>
    protected virtual void VisitParticipants(StoredFields fields) { }

    OrderedDictionary<string, MatchGameStateData>? FindRound(int number) => number switch { 1 => Round1, 2 => Round2, _ => Round3 };

    void Visit(StoredFields fields)
    {
        MaxParticipants = fields.Number("cParticipants", MaxParticipants);
        Rules = fields.RareValue("GameRules", Rules, static rules => rules as Record, static rules => rules);
        IsPublicMatch = fields.RareSwitch("isPublic", IsPublicMatch);
        VisitParticipants(fields);
        MatchId = fields.RareValue("MatchId", MatchId, QVHelper.SafeStringCast, static id => id);
        Version = fields.RareNumber("Version", Version);
        Round1 = fields.RareValue("Round1", Round1, ReadRound, WriteRound);
        Round2 = fields.RareValue("Round2", Round2, ReadRound, WriteRound);
        Round3 = fields.RareValue("Round3", Round3, ReadRound, WriteRound);
    }

    static OrderedDictionary<string, MatchGameStateData>? ReadRound(object? games) => games is not Record known ? null : new(
        from game in known
        where game.Value is Record
        select KeyValuePair.Create(game.Key, new MatchGameStateData((Record)game.Value!)));

    static object? WriteRound(OrderedDictionary<string, MatchGameStateData> games) =>
        new Record(games.Select(static game => KeyValuePair.Create(game.Key, (object?)game.Value.ToDictionary())));
}
