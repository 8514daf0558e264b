namespace Quarvel.Corvane.UserEvents;

/// <summary>Marks in the log how an evening went, for whoever reads it with the debug lines.</summary>
public static class LiveLogger
{
    public static void Log(string message) => Constants.LogDebug("[QVLOG] " + message);
}
