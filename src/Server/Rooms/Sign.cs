using Brinewake.Server.Players;

namespace Brinewake.Server.Rooms;

/// <summary>When a player was last heard of, and on which line: none when it was a call.</summary>
readonly record struct Sign(DateTimeOffset At, LineEnd? Line = null);
