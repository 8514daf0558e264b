namespace Brinewake.Wire;

/// <summary>Asks for the universal blueprints of a gift that the player opens.</summary>
public sealed record AwardGift(long? Ubps = null, string? Id = null) : ICall<Awarded>
{
    public static string Name => "AwardGift";
}
