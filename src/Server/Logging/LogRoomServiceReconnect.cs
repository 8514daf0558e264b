namespace Brinewake.Server.Logging;

/// <summary>A game tries to come back into its room.</summary>
sealed class LogRoomServiceReconnect(ILogger<LogScript> log) : LogScript(nameof(LogRoomServiceReconnect), log);
