/*
 * Keeps the number, player and shots of a turn, and reads and writes them under the same record
 * keys; turns are ordered by number alone.
 */
namespace Quarvel.Corvane;

/// <summary>One player's turn in a match that is played turn by turn through the server.</summary>
public sealed class TurnData : IComparable<TurnData>
{
    public TurnData() { }
    public TurnData(Record dict) => FromDictionary(dict);

    public int Turn { get; set; }
    public int PlayerNumber { get; set; }
    public List<ShotData> Shots { get; private set; } = [];

    public void FromDictionary(Record dict)
    {
        // An entry that is no record is left out.
        Shots = [.. new RecordReader(dict).List("shots").OfType<Record>().Select(static shot => new ShotData(shot))];
        dict.Read("t", value => Turn = QVHelper.SafeIntCast(value));
        dict.Read("p", value => PlayerNumber = QVHelper.SafeIntCast(value));
    }

    public Record ToDictionary() => new()
    {
        ["shots"] = Shots.ConvertAll<object?>(static shot => shot.ToDictionary()),
        ["t"] = UnitRecord.Text(Turn),
        ["p"] = UnitRecord.Text(PlayerNumber),
    };

    /// <summary>
    /// A null counts as int.MinValue, so it sorts before a turn numbered 0 or higher.
    /// </summary>
    public int CompareTo(TurnData? other) => Turn.CompareTo(other?.Turn ?? int.MinValue);
}
