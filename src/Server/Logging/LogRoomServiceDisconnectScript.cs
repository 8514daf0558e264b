namespace Brinewake.Server.Logging;

sealed class LogRoomServiceDisconnectScript(ILogger<LogRoomServiceDisconnect> log) : LogScript<LogRoomServiceDisconnect>(log);
