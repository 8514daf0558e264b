using System.Text.Json.Serialization;

namespace Brinewake.Server.Players;

/// <summary>What opens something until then (unix milliseconds), such as a session. Only the hash of the secret is kept.</summary>
[method: JsonConstructor]
public record KnownSecret(string Hash, long Until)
{
    public KnownSecret(string secret, DateTimeOffset until) : this(Secret.Hash(secret), until.ToUnixTimeMilliseconds())
    {
    }

    public bool HasEnded(DateTimeOffset now) => Until <= now.ToUnixTimeMilliseconds();
}
