namespace Quarvel.Corvane.Interface;

/// <summary>The mode of the last match, and its level.</summary>
public sealed record FastPassData(GameType GameType, Difficulty Difficulty)
{
    public static FastPassData FromDictionary(Record record) => new(
        (GameType)QVHelper.SafeIntCast(record.GetValueOrDefault("gt")), (Difficulty)QVHelper.SafeIntCast(record.GetValueOrDefault("dif")));

    public Record ToDictionary() => new() { ["gt"] = (long)GameType, ["dif"] = (long)Difficulty };
}
