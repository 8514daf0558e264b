namespace Brinewake.Server.Storage;

/// <summary>
/// Nothing else is kept of a player who has deleted his account. His other devices ask for it again, and without this it would look like one
/// that the server has lost, whose data they bring back.
/// </summary>
public sealed class EndedAccount
{
    public required string Player { get; init; }
}
