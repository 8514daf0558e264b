namespace Brinewake.Server.Players;

/// <summary>What opens something until then (unix milliseconds), such as a session. Only the hash of the secret is kept.</summary>
public sealed record KnownSecret(string Hash, long Until)
{
    public static KnownSecret Of(string secret, DateTimeOffset until) => new(Secret.Hash(secret), until.ToUnixTimeMilliseconds());

    public bool HasEnded(DateTimeOffset now) => Until <= now.ToUnixTimeMilliseconds();
}
