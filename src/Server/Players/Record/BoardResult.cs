namespace Brinewake.Server.Players;

/// <summary>What a player's place in a closed board has brought. It has been booked, and waits until his game has stored it.</summary>
/// <param name="Group">Under which member of the general parameters it stands, and under which key there.</param>
/// <param name="Points">For adornments.</param>
public sealed record BoardResult(string Id, string Group, string Key, Record Told, int Points = 0)
{
    /// <summary>Only its result gives the player a title, so no later one may take its place.</summary>
    public bool BringsTitle { get; init; }
}
