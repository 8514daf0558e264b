namespace Quarvel.Corvane.UserEvents;

/// <summary>When to say what. The words are chosen when they are said: the player may have changed his language.</summary>
/// <param name="Value">The number in the sentence, if it has one.</param>
sealed record Reminder(DateTime Due, string Term, int Value)
{
    public static Reminder Read(object? stored)
    {
        var reader = new RecordReader(Json.AsRecord(stored));
        var ticks = Math.Clamp(reader.Long("due", 0), 0, DateTime.MaxValue.Ticks);
        return new Reminder(new DateTime(ticks, DateTimeKind.Utc), reader.Text("term") ?? "", reader.Int("value", 0));
    }

    public Record ToDictionary() => new() { ["due"] = Due.Ticks, ["term"] = Term, ["value"] = Value };
}
