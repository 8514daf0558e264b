namespace Brinewake.Server.Rooms;

/// <summary>What a room has seen of one match between its two players. Whoever settles the match asks the room, and not the players.</summary>
/// <param name="Number">Another one for each match, also for a rematch in the same room.</param>
/// <param name="HasShot">Whether one of them has fired while the other was there.</param>
/// <param name="Gone">Who has gone first.</param>
/// <param name="LostAt">When the line of that one fell, in unix milliseconds; 0 when he has left by himself.</param>
/// <param name="IsCut">Whether both lines fell together. Then nobody has left.</param>
[GenerateSerializer, Immutable]
public sealed record Meeting(
    long Number, string Host, string Guest, bool HasShot = false, string? Gone = null, long LostAt = 0, bool IsCut = false)
{
    /// <summary>The kind under which it is stored when it is over.</summary>
    internal const string Kind = "meeting";

    /// <summary>Signs tell no better when a line fell.</summary>
    internal static readonly TimeSpan Together = 2 * Protocol.SignEvery;

    internal bool Has(string player) => player == Host || player == Guest;
    internal string OpponentOf(string player) => player == Host ? Guest : Host;

    /// <summary>Whether the match has broken off without this player's doing.</summary>
    internal bool WasLeftTo(string player) => IsCut || (Gone is not null && Gone != player);

    internal Meeting Leave(string player, long lostAt) => this switch
    {
        { Gone: null, IsCut: false } => this with { Gone = player, LostAt = lostAt },
        _ when Gone != player && LostAt > 0 && lostAt > 0 && lostAt - LostAt <= Together.TotalMilliseconds => this with { Gone = null, LostAt = 0, IsCut = true },
        _ => this,
    };

    /// <summary>Both play on.</summary>
    internal Meeting GoOn() => this with { Gone = null, LostAt = 0, IsCut = false };
}
