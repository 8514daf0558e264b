namespace Brinewake.Server.Logging;

/// <summary>Something worth knowing, such as a streak that an unfinished match has ended.</summary>
sealed class LogInformation(ILogger<LogScript> log) : LogScript(nameof(LogInformation), log);
