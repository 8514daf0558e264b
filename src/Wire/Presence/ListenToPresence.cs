namespace Brinewake.Wire;

/// <summary>Hears what these players do, or all friends when nobody is named. The answer's "presence" tells how it stands now.</summary>
public sealed record ListenToPresence(bool IsMutual, string[]? Users = null) : ICall
{
    public static string Name => "presence/listen";
}
