namespace Brinewake.Wire;

/// <summary>Asks for all that is kept of the player: each document under its name, and how he stands.</summary>
public sealed record GetAllPlayerData(string? GameVersion = null) : ICall<Dictionary<string, GetAllPlayerData.Entry>>
{
    public static string Name => "GetAllPlayerData";

    /// <summary>Under which the answer tells how the player stands.</summary>
    public const string State = "PlayerState";

    /// <summary>A document, or the player's state.</summary>
    public sealed record Entry
    {
        public Document? Data { get; init; }
        public string? PlayerName { get; init; }
        public Dictionary<string, long>? Statistics { get; init; }
    }
}
