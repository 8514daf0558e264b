namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// Tells analytics what the player does, as events with parameters. Until he has been signed in, or has begun without a server, nothing is
/// told. Areas that know more add operations of their own, such as `MatchTracking`.
/// </summary>
public sealed partial class Tracker : Singleton<Tracker>
{
    bool isInitialized;

    /// <summary>Who keeps the events; none where nobody does. It ends with the tracker.</summary>
    public IAnalytics? Analytics { get; set; }

    /// <summary>Finds what there is to know of the player. It is asked after each login.</summary>
    public Func<IEnumerable<(string Name, string Value)>> DescribeUser { get; set; } = static () => [];

    /// <summary>How many matches the player has behind him.</summary>
    public Func<int> CountGames { get; set; } = static () => 0;

    public static bool IsFirstSession => SessionCounter.SessionCount == 1;

    /// <summary>The player is known, or it is known that he plays without a server.</summary>
    public void InitWithCustomUserId(string? userId)
    {
        if (Analytics is null)
            return;
        if (!string.IsNullOrEmpty(userId))
            Analytics.SetUser(userId);
        isInitialized = true;
        After(0, () =>
        {
            foreach (var (name, value) in DescribeUser())
                Analytics.SetProperty(name, value);
        });
    }

    public void SetTestGroup(string testGroup)
    {
        if (isInitialized)
            Analytics?.SetProperty(MobileServicesConstants.UserProperties.TestGroupId, testGroup);
    }

    /// <summary>The server has never seen this player: his first visits count.</summary>
    public void OnIsNewUser()
    {
        SessionCounter.SessionCount = 1;
        Data.Reset();
    }

    protected override void Awakened() => Owner.Add(new SessionCounter());

    protected override void Destroyed()
    {
        Analytics?.Dispose();
        Analytics = null;
    }

    internal void Log(string name, params ReadOnlySpan<(string Name, object Value)> parameters)
    {
        if (isInitialized)
            LogAlways(name, parameters);
    }

    /// <summary>As above, also before the player is known.</summary>
    internal void LogAlways(string name, params ReadOnlySpan<(string Name, object Value)> parameters)
    {
        if (Analytics is null)
            return;
        var record = new Record();
        foreach (var (key, value) in parameters)
            record[key] = value;
        Analytics.Log(name, record);
    }

    void LogAt(string name, string? location) => Log(name, string.IsNullOrEmpty(location) ? [] : [("Location", location)]);
}
