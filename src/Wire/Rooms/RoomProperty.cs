namespace Brinewake.Wire;

/// <summary>What filters ask of the rooms in which strangers wait, by the names that travel.</summary>
public static class RoomProperty
{
    /// <summary>Of the player who waits there, as are the next five.</summary>
    public const string Rank = "C0";
    public const string Owner = "C1";

    /// <summary>So many matches he asks of an opponent.</summary>
    public const string LeastMatches = "C2";
    public const string Matches = "C3";
    public const string Address = "C4";
    public const string Rating = "C5";
    public const string Rule = "C8";
    public const string Fleet = "C9";
}
