namespace Brinewake.Server.Boards;

/// <summary>A score in the order of a board.</summary>
/// <param name="At">Unix milliseconds: of equal scores the older stands higher.</param>
[GenerateSerializer, Immutable]
public readonly record struct Standing(Guid Player, long Points, long At) : IComparable<Standing>
{
    /// <summary>Below 0 when this one stands higher.</summary>
    public int CompareTo(Standing other) => Points != other.Points ? other.Points.CompareTo(Points)
        : At != other.At ? At.CompareTo(other.At) : Player.CompareTo(other.Player);
}
