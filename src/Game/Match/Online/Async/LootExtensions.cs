/*
 * Turns loot into LootData and back; only place and tier survive, while the item itself comes from
 * Loot.GetAvailableRandomLoot.
 */
using System.Numerics;

namespace Quarvel.Corvane;

public static class LootExtensions
{
    public static List<LootData> ToLootDataList(this List<Loot> list) => list.ConvertAll(static loot => new LootData(loot));

    public static List<Loot> ToGeneratedLootList(this List<LootData> list) => list.ConvertAll(static data =>
    {
        var loot = Loot.GetAvailableRandomLoot();
        loot.Position = new Vector2(data.X, data.Y);
        Loot.SetAmountForLoot(loot, data.Tier);
        return loot;
    });
}
