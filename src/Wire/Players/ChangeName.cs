namespace Brinewake.Wire;

/// <summary>Gives the player another name, which others may have, too. The answer tells the name that he has now.</summary>
public sealed record ChangeName(string PlayerName) : ICall<ChangeName.Answer>
{
    public static string Name => "player/name";

    public sealed record Answer(string PlayerName);
}
