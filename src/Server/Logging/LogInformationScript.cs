namespace Brinewake.Server.Logging;

sealed class LogInformationScript(ILogger<LogInformation> log) : LogScript<LogInformation>(log);
