namespace Brinewake.Wire;

/// <summary>
/// From one player of a room to the other, by their visits. A message without a code only confirms. Servers hand it on without keeping it.
/// </summary>
public sealed record RoomMessage(string Room, long From, long To)
{
    /// <summary>How many events of the other end have arrived here.</summary>
    public long Confirmed { get; init; }

    /// <summary>Which event of this visit this is, from 1.</summary>
    public long Order { get; init; }
    public int? Code { get; init; }
    public Document? Content { get; init; }

    /// <summary>
    /// Makes this a sign of life for the room itself: the version of the other player's properties that is known here. The room tells what
    /// its sender has missed.
    /// </summary>
    public long? Known { get; init; }

    /// <summary>The sender's line has just opened. Whatever waits for him is sent again at once.</summary>
    public bool? IsBack { get; init; }
}
