namespace Brinewake.Server.Players;

/// <summary>The form of all ids of players. A text of any other form would wake a grain that belongs to nobody, under a name of any length.</summary>
static class PlayerId
{
    public static bool IsOne(string text) => Guid.TryParseExact(text, "D", out _);
}
