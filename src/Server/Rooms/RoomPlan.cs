using Orleans.Concurrency;

namespace Brinewake.Server.Rooms;

/// <summary>How a room was made. Times are milliseconds.</summary>
[GenerateSerializer, Immutable]
public sealed record RoomPlan(string GameVersion, int SeatKept, int RoomKept, string? Lobby = null, string? Expected = null)
{
    static readonly int longest = (int)TimeSpan.FromMinutes(5).TotalMilliseconds;

    internal static RoomPlan From(string gameVersion, string? lobby, RoomOptions options) => new(
        gameVersion, Math.Clamp(options.SeatKept, 0, longest), Math.Clamp(options.RoomKept, 0, longest), lobby, options.Expected);
}
