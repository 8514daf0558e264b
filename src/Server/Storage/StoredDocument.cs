namespace Brinewake.Server.Storage;

/// <summary>What a game keeps here of its player, such as "PrivatePlayerData": the text that came, to the letter.</summary>
public sealed class StoredDocument
{
    public required string Player { get; init; }
    public required string Type { get; init; }
    public required string Text { get; init; }

    /// <summary>Whether others may read it.</summary>
    public bool IsShared { get; init; }

    public StoredDocument Of(string player) => new() { Player = player, Type = Type, Text = Text, IsShared = IsShared };
}
