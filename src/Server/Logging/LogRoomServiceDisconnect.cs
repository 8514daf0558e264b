namespace Brinewake.Server.Logging;

/// <summary>A game has lost its room, and how good its connection was before.</summary>
sealed class LogRoomServiceDisconnect(ILogger<LogScript> log) : LogScript(nameof(LogRoomServiceDisconnect), log);
