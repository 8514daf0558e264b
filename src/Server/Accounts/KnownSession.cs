namespace Brinewake.Server.Accounts;

/// <summary>A session that may call until then (unix milliseconds). Only the hash of its secret is kept.</summary>
public sealed record KnownSession(string Hash, long Until)
{
    public bool HasEnded(DateTimeOffset now) => Until <= now.ToUnixTimeMilliseconds();
}
