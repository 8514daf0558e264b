namespace Brinewake.Wire;

/// <summary>Tells those who listen what this player does, such as {"onlineStatus": 2}.</summary>
public sealed record UpdateActivity(Document Activity) : ICall<Done>
{
    public static string Name => "presence/update";
}
