namespace Quarvel.Corvane;

/// <summary>Describes to the server what the player wants to buy.</summary>
public static class Purchases
{
    extension(BAASManager server)
    {
        /// <summary>All plans that the ship lacks. Whoever asks adds what was spent to the ship.</summary>
        public void UnlockBlueprintWithFreeBlueprints(Blueprint blueprint, Action<int> onSuccess, Action<ErrorDetails> onError) =>
            server.UnlockBlueprintWithFreeBlueprints(
                Describe(new() { ["requestedBlueprints"] = (long)blueprint.RemainingBlueprints }, blueprint), onSuccess, onError);

        public void UnlockPaintJobWithFreeBlueprints(
            Blueprint blueprint, string colorId, int cost, Action<int> onSuccess, Action<ErrorDetails> onError) =>
            server.UnlockPaintJobWithFreeBlueprints(
                Describe(
                    new()
                    {
                        ["cost"] = (long)cost, ["colorId"] = colorId, ["level"] = blueprint.Experience.Level + 1L, ["ubuid"] = (long)blueprint.UniqueBattleUnitId,
                    },
                    blueprint),
                onSuccess, onError);

        public void UnlockEmblemWithFreeBlueprints(
            IPurchasableCustomization emblem, string name, Action<int> onSuccess, Action<ErrorDetails> onError) =>
            server.UnlockEmblemWithFreeBlueprints(
                new Record { ["requestedBlueprints"] = (long)emblem.Cost, ["et"] = (long)emblem.Id, ["name"] = name }, onSuccess, onError);

        public void UnlockDecorationsWithCurrency(
            CurrencyType currencyType, IReadOnlyList<IPurchasableCustomization> decorations, Action<int> onSuccess,
            Action<ErrorDetails> onError) =>
            server.UnlockDecorationsWithCurrency(
                currencyType, [.. decorations.Select(static ware => Describe(ware.Type, ware.Cost, ware.Id))], onSuccess, onError);

        public void UnlockEventRewardWithCurrency(
            CurrencyType currencyType, IEventReward reward, Action<int> onSuccess, Action<ErrorDetails> onError) =>
            server.UnlockEventRewardWithCurrency(
                currencyType, Describe(reward.IsPlayerPlateEffect ? "PlayerPlateEffect" : "HitMarker", reward.Cost, reward.Id),
                onSuccess, onError);
    }

    static Record Describe(string type, int cost, int id) => new() { ["type"] = type, ["cost"] = (long)cost, ["id"] = (long)id };

    static Record Describe(Record wish, Blueprint blueprint) => new(wish)
    {
        ["ut"] = (long)blueprint.UnitType, ["ft"] = (long)blueprint.FleetType, ["unit"] = $"{blueprint.UnitType} {blueprint.FleetType}",
    };
}
