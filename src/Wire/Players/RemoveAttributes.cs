namespace Brinewake.Wire;

/// <summary>Takes attributes away from the player, such as one that has done its work.</summary>
public sealed record RemoveAttributes(string[] Attributes) : ICall<Done>
{
    public static string Name => "player/removeAttributes";
}
