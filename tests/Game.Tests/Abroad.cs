namespace Quarvel.Corvane.Tests;

/// <summary>The player's clocks show the time of another place, until this is disposed of.</summary>
sealed class Abroad : IDisposable
{
    const string Zone = "TZ";
    readonly string? home = Environment.GetEnvironmentVariable(Zone);

    public Abroad(string place) => LiveIn(place);

    public void Dispose() => LiveIn(home);

    static void LiveIn(string? place)
    {
        Environment.SetEnvironmentVariable(Zone, place);
        TimeZoneInfo.ClearCachedData();
    }
}
