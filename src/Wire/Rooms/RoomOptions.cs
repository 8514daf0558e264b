namespace Brinewake.Wire;

/// <summary>How a room of two is made.</summary>
public sealed record RoomOptions
{
    /// <summary>How long a player who lost his line keeps his seat, in milliseconds.</summary>
    public int SeatKept { get; init; }

    /// <summary>How long the room itself waits when nobody is in it, in milliseconds.</summary>
    public int RoomKept { get; init; }

    /// <summary>What filters can ask for: whole numbers and texts by name.</summary>
    public Record? Properties { get; init; }

    /// <summary>The one profile that may enter; anybody when none is named.</summary>
    public string? Expected { get; init; }
}
