namespace Quarvel.Corvane;

public static class LootExtensions
{
    public static List<LootData> ToLootDataList(this List<Loot> list) => list.ConvertAll(static loot => new LootData(loot));
}
