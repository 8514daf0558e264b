namespace Quarvel.Corvane;

/// <summary>What a ship has learned. Each level that it reaches brings it a coat of paint.</summary>
public sealed class BlueprintExperience(Blueprint blueprint)
{
    public Blueprint Blueprint { get; } = blueprint;
    public long XP { get; set; }

    /// <summary>The coats of paint that it got for its levels.</summary>
    public int RewardedCount { get; set; }

    public void FromDictionary(Record dict) => StoredFields.Read(new RecordReader(dict), Visit);
    public Record ToDictionary() => StoredFields.Write(Visit);

    void Visit(StoredFields fields)
    {
        XP = fields.Value("xp", XP, static value => QVHelper.SafeLongCast(value), static value => value);
        RewardedCount = fields.RareNumber("rc", RewardedCount);
    }
}
