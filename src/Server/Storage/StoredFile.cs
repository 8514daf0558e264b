namespace Brinewake.Server.Storage;

/// <summary>A picture of a player. It lies here and not in a folder, since every process must find it.</summary>
public sealed class StoredFile
{
    public required string Player { get; init; }
    public required string Name { get; init; }

    /// <summary>What its address ends with: new with each upload, so that nobody shows an old picture.</summary>
    public required string Key { get; init; }
    public required byte[] Content { get; init; }

    public StoredFile Of(string player) => new() { Player = player, Name = Name, Key = Key, Content = Content };
}
