namespace Brinewake.Server.Rooms;

/// <summary>A player's place in a room, also while he is away.</summary>
public sealed class Seat
{
    public required string Player { get; init; }
    public string? Name { get; set; }
    public string? Merits { get; set; }
    public int Number { get; set; }
    public long Visit { get; set; }

    /// <summary>The call by which he entered.</summary>
    public string? Call { get; set; }
    public bool IsHere { get; set; }

    /// <summary>Until when he may claim the seat after he was lost, in unix milliseconds.</summary>
    public long KeptUntil { get; set; }
    public Dictionary<string, long> Properties { get; set; } = [];
    public long Version { get; set; }

    /// <summary>The order of his last event, where the room watches the match.</summary>
    public long Heard { get; set; }

    /// <summary>The event by which he has told the other one, who had come back, how the match stands.</summary>
    public long Told { get; set; }

    /// <summary>The event of his last salvo, where the room judges.</summary>
    public long Fired { get; set; }

    /// <summary>How the match has ended, as he has told it.</summary>
    public Document? End { get; set; }

    internal RoomPlayer Show() => new(Number, Player, Name)
    {
        Visit = Visit, Merits = Merits is null ? null : new Document(Merits), Properties = Properties, Version = Version,
    };
}
