using System.Text.Json.Serialization;

namespace Brinewake.Server.Players;

/// <summary>A game that is signed in.</summary>
public sealed record OpenSession : KnownSecret
{
    [JsonConstructor]
    public OpenSession(string hash, long until) : base(hash, until)
    {
    }

    public OpenSession(string secret, DateTimeOffset until) : base(secret, until)
    {
    }

    /// <summary>The key of the device's own secret, once it has shown one.</summary>
    public string? Device { get; set; }

    /// <summary>The kind of identity by which the device first came in; none for one that has made the profile.</summary>
    public string? Through { get; set; }
}
