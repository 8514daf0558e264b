namespace Brinewake.Wire;

/// <summary>Which service sends a notice. The numbers travel.</summary>
public enum NoticeKind
{
    Message = 1,
    Presence = 2,
    ChannelPost = 3,
    Event = 4,
    AsyncMatch = 5,
    Room = 6,
    Challenge = 7,
    Voice = 8,

    /// <summary>Another device of the player has changed what he keeps on the server.</summary>
    Data = 9,
}
