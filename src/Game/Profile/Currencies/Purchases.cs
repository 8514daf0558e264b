namespace Quarvel.Corvane;

/// <summary>Describes to the server what the player wants to buy.</summary>
public static class Purchases
{
    extension(BAASManager server)
    {
        /// <summary>All plans that the ship lacks. Whoever asks adds what was spent to the ship.</summary>
        public void UnlockBlueprintWithFreeBlueprints(Blueprint blueprint, Action<int> onSuccess, Action<ErrorDetails> onError) =>
            server.UnlockBlueprintWithFreeBlueprints(
                new UnlockShip(blueprint.RemainingBlueprints, (int)blueprint.UnitType, (int)blueprint.FleetType, Describe(blueprint)),
                onSuccess, onError);

        public void UnlockPaintJobWithFreeBlueprints(
            Blueprint blueprint, string colorId, int cost, Action<int> onSuccess, Action<ErrorDetails> onError) =>
            server.UnlockPaintJobWithFreeBlueprints(new UnlockPaintJob
            {
                Cost = cost, ColorId = colorId, Level = blueprint.Experience.Level + 1, Ubuid = blueprint.UniqueBattleUnitId,
                Ut = (int)blueprint.UnitType, Ft = (int)blueprint.FleetType, Unit = Describe(blueprint),
            }, onSuccess, onError);

        public void UnlockEmblemWithFreeBlueprints(
            IPurchasableCustomization emblem, string name, Action<int> onSuccess, Action<ErrorDetails> onError) =>
            server.UnlockEmblemWithFreeBlueprints(new UnlockEmblem(emblem.Cost, emblem.Id, name), onSuccess, onError);

        public void UnlockDecorationsWithCurrency(
            CurrencyType currencyType, IReadOnlyList<IPurchasableCustomization> decorations, Action<int> onSuccess,
            Action<ErrorDetails> onError) =>
            server.UnlockDecorationsWithCurrency(
                currencyType, [.. decorations.Select(static ware => new Ware(ware.Type, ware.Cost, ware.Id))], onSuccess, onError);

        public void UnlockEventRewardWithCurrency(
            CurrencyType currencyType, IEventReward reward, Action<int> onSuccess, Action<ErrorDetails> onError) =>
            server.UnlockEventRewardWithCurrency(
                currencyType, new Ware(reward.IsPlayerPlateEffect ? "PlayerPlateEffect" : "HitMarker", reward.Cost, reward.Id),
                onSuccess, onError);
    }

    static string Describe(Blueprint blueprint) => $"{blueprint.UnitType} {blueprint.FleetType}";
}
