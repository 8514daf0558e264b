namespace Brinewake.Server.Economy;

/// <summary>What is for sale, as shop.json says.</summary>
sealed class Shop
{
    /// <summary>The base price for each type of ship. Some paints add nothing to it, and nobody can buy what costs nothing.</summary>
    public long[] PaintByShip
    {
        get;
        init => field = value.All(static price => price > 0) ? value : throw new FormatException("Nobody can buy what costs nothing.");
    } = [];

    /// <summary>What each kind of paint adds.</summary>
    public Dictionary<string, long> PaintByKind { get; init; } = [];

    /// <summary>What can be bought again and again, by its id.</summary>
    public Dictionary<string, Item> Items { get; init; } = [];

    /// <param name="Brings">How much of which currency the player gets for it: boosters are one, too.</param>
    public sealed record Item(string Currency, long Price, Dictionary<string, long> Brings);
}
