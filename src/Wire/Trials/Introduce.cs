namespace Brinewake.Wire;

/// <summary>Writes the caller into the list of friends of the player who has this name, so that a trial can fill it.</summary>
public sealed record Introduce(string To) : ICall<Introduce.Answer>
{
    public static string Name => "trial/Introduce";

    public sealed record Answer(string ProfileId);
}
