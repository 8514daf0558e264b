namespace Brinewake.Server.Storage;

/// <summary>A change did not reach the database, so it has not happened. The same call may be made again.</summary>
[GenerateSerializer]
public sealed class NotStoredException(string message) : Exception(message);
