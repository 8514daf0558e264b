namespace Quarvel.Corvane;

/// <summary>
/// What is around a sound: how much of it is heard, how large it is (1 is a chamber, 3 a cathedral), and for how many seconds it answers.
/// </summary>
readonly record struct Room(float Strength, float Size, float Seconds)
{
    /// <summary>Nothing around it. Such a sound needs one channel only.</summary>
    public static Room None => default;
    public static Room Cabin => new(0.25f, 1, 0.5f);
    public static Room Bridge => new(0.35f, 1.6f, 0.9f);
    public static Room OpenSea => new(0.25f, 2.4f, 1.5f);
    public static Room Dock => new(0.4f, 3, 2.4f);
}
