namespace Brinewake.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}
