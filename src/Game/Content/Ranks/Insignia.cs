namespace Quarvel.Corvane;

/// <summary>What a rank wears on its shoulder: chevrons below the officers, rings on their sleeves, a broad ring and stars above them.</summary>
readonly record struct Insignia(
    int Chevrons = 0, int Rings = 0, bool HasHalfRing = false, bool HasAnchor = false, bool HasLoop = false, int Stars = 0)
{
    static readonly Insignia[] ranks =
    [
        new(), new(1), new(2), new(3),
        new(1, HasAnchor: true), new(2, HasAnchor: true), new(3, HasAnchor: true),
        new(HasHalfRing: true, HasAnchor: true), new(Rings: 1, HasAnchor: true), new(HasHalfRing: true, HasLoop: true),
        new(Rings: 1, HasLoop: true), new(Rings: 1, HasHalfRing: true, HasLoop: true), new(Rings: 2, HasLoop: true),
        new(Rings: 2, HasHalfRing: true, HasLoop: true), new(Rings: 3, HasLoop: true), new(Rings: 4, HasLoop: true),
        new(Rings: 4, Stars: 1),
        new(Stars: 1), new(Stars: 2), new(Stars: 3), new(Stars: 4), new(Stars: 5),
    ];

    /// <summary>Who commands a fleet wears one broad ring in place of the others.</summary>
    public bool HasBroadRing => Stars > 0 && Rings == 0;

    /// <summary>The insignia of a rank, counted from 1.</summary>
    public static Insignia Of(int rank) => ranks[rank - 1];
}
