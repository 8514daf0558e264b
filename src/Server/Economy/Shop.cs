namespace Brinewake.Server.Economy;

/// <summary>What is for sale, as shop.json says.</summary>
sealed class Shop
{
    /// <summary>The base price for each type of ship. It may be 0, where each paint adds the whole price.</summary>
    public long[] PaintByShip
    {
        get;
        init => field = value.All(static price => price >= 0) ? value : throw new FormatException("No price lies below 0.");
    } = [];

    /// <summary>What each kind of paint adds.</summary>
    public Dictionary<string, long> PaintByKind { get; init; } = [];

    /// <summary>What can be bought again and again, by its id.</summary>
    public Dictionary<string, Item> Items { get; init; } = [];

    /// <param name="Brings">How much of which currency the player gets for it: boosters are one, too.</param>
    public sealed record Item(string Currency, long Price, Dictionary<string, long> Brings);
}
