namespace Brinewake.Wire;

/// <summary>
/// Enters a waiting room whose properties fit the filter. When there is none and options are given, makes one in the same step, so that two
/// who seek at the same moment find each other. Who waits in a room of his own leaves it only here.
/// </summary>
public sealed record SeekRoom(string Lobby, string GameVersion, string Filter) : ICall<RoomView>
{
    /// <summary>The lobby of rated matches.</summary>
    public const string Rated = "CorvaneWeekendMatch";

    /// <summary>Ends the name of the lobby in which banned players meet.</summary>
    public const string Banned = "Banned";

    public static string Name => "room/seek";

    public RoomOptions? OrCreate { get; init; }

    /// <summary>The room of his own in which this player waits. He stays there when somebody has entered it meanwhile.</summary>
    public string? WaitsIn { get; init; }
}
