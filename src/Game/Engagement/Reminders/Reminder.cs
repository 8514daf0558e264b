namespace Quarvel.Corvane.UserEvents;

/// <summary>A sentence and its time.</summary>
sealed record Reminder(DateTime Due, string Title, string Text)
{
    public static Reminder Read(object? stored)
    {
        var reader = new RecordReader(Json.AsRecord(stored));
        var ticks = Math.Clamp(reader.Long("due", 0), 0, DateTime.MaxValue.Ticks);
        return new Reminder(new DateTime(ticks, DateTimeKind.Utc), reader.Text("title") ?? "", reader.Text("text") ?? "");
    }

    public Record ToDictionary() => new() { ["due"] = Due.Ticks, ["title"] = Title, ["text"] = Text };
}
