namespace Brinewake.Server.Rooms;

/// <summary>What games may bring into a room.</summary>
static class RoomChecks
{
    public const int LongestName = 200;
    const int MostProperties = 16;

    public static bool IsName(string name) => name.Length <= LongestName && !string.IsNullOrWhiteSpace(name);

    /// <summary>A text, a number or none: what is nested could be too deep for the other player's reader.</summary>
    public static bool IsContent(Document? content) => content is not { } sent
        || sent.Text.Length <= Protocol.LongestEvent && sent.Text[0] is not ('{' or '[');

    public static IRoom Find(this IGrainFactory grains, string room) =>
        IsName(room) ? grains.GetGrain<IRoom>(room) : throw new FormatException("A room has a name of some letters.");

    public static void CheckProperties(IEnumerable<KeyValuePair<string, object?>> properties)
    {
        var count = 0;
        foreach (var (name, value) in properties)
        {
            if (++count > MostProperties || !IsName(name) || value is not long && (value is not string text || text.Length > LongestName))
                throw new FormatException("A room takes a few short texts and whole numbers.");
        }
    }
}
