namespace Brinewake.Engine;

public enum LogLevel
{
    Info,
    Warning,

    /// <summary>The program should have brought something along, and has not.</summary>
    Missing,
    Error,
}
