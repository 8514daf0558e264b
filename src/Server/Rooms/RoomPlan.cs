namespace Brinewake.Server.Rooms;

/// <summary>How a room was made. Times are milliseconds.</summary>
/// <param name="Rules">Those of the tournament whose game is played here, as JSON.</param>
[GenerateSerializer, Immutable]
public sealed record RoomPlan(string GameVersion, int SeatKept, int RoomKept, string? Lobby = null, string? Expected = null, string? Rules = null)
{
    static readonly int longest = (int)TimeSpan.FromMinutes(5).TotalMilliseconds;

    internal bool IsRated => Lobby?.Contains($"/{SeekRoom.Rated}", StringComparison.Ordinal) == true;

    internal static RoomPlan From(string gameVersion, string? lobby, RoomOptions options) =>
        !RoomChecks.IsName(gameVersion) || options.Expected?.Length > RoomChecks.LongestName
        ? throw new FormatException("A version and a player have short names.")
        : new(gameVersion, Math.Clamp(options.SeatKept, 0, longest), Math.Clamp(options.RoomKept, 0, longest), lobby, options.Expected);
}
