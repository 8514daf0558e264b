namespace Brinewake.Wire;

/// <summary>Ends the player's account for good.</summary>
public sealed record DeleteAccount : ICall<Done>
{
    public static string Name => "DeleteAccount";
}
