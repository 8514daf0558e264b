namespace Brinewake.Wire;

/// <summary>Gives the player another name, which others may have, too. The answer tells the name that he has now.</summary>
public sealed record ChangeName(string PlayerName) : ICall
{
    public static string Name => "player/name";
}
