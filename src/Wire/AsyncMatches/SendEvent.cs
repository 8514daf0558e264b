namespace Brinewake.Wire;

/// <summary>Something that one game says to another player's. It arrives when he is there, else never.</summary>
public sealed record SendEvent(string To, string Type, Document Data) : ICall<Done>
{
    public static string Name => "event/send";
}
