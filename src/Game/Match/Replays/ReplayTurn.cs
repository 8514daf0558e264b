/*
 * Keeps the shots of both players for one turn and converts them to and from a record.
 */
namespace Quarvel.Corvane;

/// <summary>The shots of one round, in the order in which they were fired.</summary>
public sealed class ReplayTurn(int turn)
{
    public int Turn { get; } = turn;
    public List<ReplayShot> Player1Shots { get; private init; } = [];
    public List<ReplayShot> Player2Shots { get; private init; } = [];

    /// <summary>
    /// Any number but 1 means player 2. The list itself is returned, so Replay.AddShot records by
    /// adding to it.
    /// </summary>
    public List<ReplayShot> ShotsOf(int playerNumber) => playerNumber == 1 ? Player1Shots : Player2Shots;

    public static ReplayTurn FromDictionary(int turn, Record dict) => new(turn) { Player1Shots = Read(dict["p1Shots"]), Player2Shots = Read(dict["p2Shots"]) };

    /// <summary>
    /// The lists are made of object because Read accepts only that list type and would take another
    /// for empty.
    /// </summary>
    public Record ToDictionary() => new()
    {
        ["p1Shots"] = Player1Shots.ConvertAll<object?>(static shot => shot.ToDictionary()),
        ["p2Shots"] = Player2Shots.ConvertAll<object?>(static shot => shot.ToDictionary()),
    };

    static List<ReplayShot> Read(object? shots) =>
        [.. (shots as List<object?> ?? []).Select(static shot => ReplayShot.FromDictionary(shot as Record ?? throw new FormatException("A shot is a record.")))];
}
