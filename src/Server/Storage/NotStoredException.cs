namespace Brinewake.Server.Storage;

/// <summary>The database is away or another grain was faster: nothing has happened. The same call may be made again.</summary>
[GenerateSerializer]
public sealed class NotStoredException(string message) : Exception(message);
