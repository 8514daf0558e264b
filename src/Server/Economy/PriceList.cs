using Brinewake.Server.Content;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Economy;

/// <summary>
/// What things cost: as the files say from which games learn their prices, the list of adornments, and shop.json.
/// </summary>
sealed class PriceList(ContentFiles content, ServerSettings settings, TimeProvider time)
{
    /// <summary>The most expensive ship has so many plans.</summary>
    const int MostPlans = 1500;

    /// <summary>Each plan costs one that fits any ship. How many a player lacks is his game's to know.</summary>
    public static long OfPlans(long missing) => missing is > 0 and <= MostPlans ? missing : throw Unknown();

    public long OfAdornment(string type, int id) =>
        Read("customizationCost", id, design => design.EventReward is null && design.Kind == type);

    public long OfEventReward(string type, int id) => Read("eventRewardCost", id, design => design.EventReward == type);

    public long OfPaint(int unitType, string colorId)
    {
        var shop = content.Read<Shop>("shop");
        // "# 4002" is the second variant of the fourth kind of paint.
        var kind = colorId is ['#', ' ', var digit, _, _, _] ? digit.ToString() : colorId;
        return shop.PaintByKind.TryGetValue(kind, out var price) && unitType >= 0 && unitType < shop.PaintByShip.Length
            ? shop.PaintByShip[unitType] + price : throw Unknown();
    }

    public Shop.Item FindItem(string id) => content.Read<Shop>("shop").Items.GetValueOrDefault(id) ?? throw Unknown();

    public long OfToken(string statistic) => Read(content.Read<Record>("constants"), "GoldCost", statistic);

    /// <summary>Nobody pays another price than the one that he was shown, be it higher or lower.</summary>
    public static void Compare(long price, long shown)
    {
        if (price != shown)
            throw new Refusal(StatusCodes.Status409Conflict, Reason.OtherPrice, "The price has changed.");
    }

    long Read(string table, int id, Func<AdornmentDesign, bool> isMeant)
    {
        var design = AdornmentList.BuiltIn.Adornments.Concat(content.Read<AdornmentList>(AdornmentList.Name).Check())
            .FirstOrDefault(design => design.Id == id && isMeant(design));
        return design is { IsForSale: true }
            ? Read(Seasons.ReadProperties(content, settings, time.GetUtcNow()), table, FormattableString.Invariant($"t{design.Tier}")) : throw Unknown();
    }

    static long Read(Record all, string table, string entry) =>
        new RecordReader(all).Part(table) is var prices && prices.Has(entry) ? prices.Long(entry, 0) : throw Unknown();

    static Refusal Unknown() => new(StatusCodes.Status400BadRequest, Reason.DamagedRequest, "This is not for sale.");
}
