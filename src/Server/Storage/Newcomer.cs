namespace Brinewake.Server.Storage;

/// <summary>An account of which nobody knows yet whether it will be used.</summary>
public sealed class Newcomer
{
    /// <summary>How long he may stay away before his account ends.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromDays(30);

    public required string Player { get; init; }

    /// <summary>When to look at it, in unix milliseconds; 0 for an account that was there before such were noted.</summary>
    public long Due { get; init; }
}
