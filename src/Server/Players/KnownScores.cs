using Brinewake.Server.Storage;

namespace Brinewake.Server.Players;

/// <summary>A player's scores as his grain has read or stored them last: only his own calls change them. None when they must be read again.</summary>
public sealed class KnownScores
{
    public List<Score>? Rows { get; set; }
}
