namespace Brinewake.Wire;

/// <summary>The ranks: the game shows them, and the server pays for each.</summary>
public static class RankTable
{
    /// <summary>
    /// Experience needed for rank 2 and on. A won match brings some 330 points: ten of them make rank 5, two hundred rank 20.
    /// </summary>
    public static IReadOnlyList<long> Experience { get; } =
    [
        200, 750, 1700, 3000, 4600, 6600, 9000, 11_500, 14_500, 18_000, 22_000, 26_000,
        30_500, 35_000, 40_000, 45_500, 51_000, 58_000, 64_000, 71_000, 78_000, 85_000, 93_000, 101_000,
        110_000, 118_000, 128_000, 137_000, 147_000, 157_000, 167_000, 178_000, 189_000, 201_000, 212_000, 224_000,
    ];

    public static int Of(long experience) => 1 + Experience.Count(needed => needed <= experience);
}
