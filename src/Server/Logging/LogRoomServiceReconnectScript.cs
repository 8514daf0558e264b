namespace Brinewake.Server.Logging;

sealed class LogRoomServiceReconnectScript(ILogger<LogRoomServiceReconnect> log) : LogScript<LogRoomServiceReconnect>(log);
