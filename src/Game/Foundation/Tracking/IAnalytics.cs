namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// Who keeps what players do, for analytics, attribution and crash reports alike. Nobody waits for it: an event either arrives or is lost.
/// </summary>
public interface IAnalytics : IDisposable
{
    /// <param name="parameters">Texts, whole numbers and decimals by name. They stay as they are.</param>
    void Log(string name, Record parameters);

    /// <summary>What is known of the player from now on.</summary>
    void SetProperty(string name, string value);
    void SetUser(string id);
}
