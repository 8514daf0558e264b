namespace Quarvel.Corvane;

/// <summary>Counts how often friends have played again. Nothing forbids them one more match.</summary>
public static class PwfRematchCounter
{
    const int First = 3;

    public static int Count { get; private set; }
    public static bool IsRematchAllowed => true;

    /// <summary>The player comes to play with friends.</summary>
    public static void Reset() => Count = First;

    public static void Dec() => Count = Math.Max(0, Count - 1);
}
