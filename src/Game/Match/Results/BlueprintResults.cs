using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>What the finds of a match, and the server's boosters for them, add to the player's ships.</summary>
public static class BlueprintResults
{
    /// <summary>The finds of the last match for which the server may use boosters.</summary>
    static List<Record>? consuming;

    extension(Profile)
    {
        /// <summary>Adds found plans to the player's own and returns the ships that they complete.</summary>
        public static List<Blueprint> UpdateBlueprints(List<Loot> loot) => Add(
            loot.Where(static item => !item.IsUniversalBlueprint).Select(static item => (item.UnitType, item.FleetType, item.Amount)));

        public static List<Blueprint> UpdateBlueprints(List<BlueprintBoost> boosts) => Add(
            boosts.Where(static boost => !boost.IsUniversalBlueprint).Select(static boost => (boost.UnitType, boost.FleetType, boost.TotalAmount)));
    }

    extension(BlueprintBoost)
    {
        /// <summary>Notes what was found, with what the player has by now. Without boosters nobody need ask.</summary>
        public static void ProcessResults(FinalResultData results) => consuming = BlueprintBoost.CountAdsBoost > 0 || BlueprintBoost.CountIAPBoost > 0
            ? [.. results.Loot.Select(Describe).OfType<Record>()]
            : null;

        public static void HandleBoostConsumption(FinalResultData results, Action completed)
        {
            if (consuming is not { Count: > 0 } finds)
            {
                completed();
                return;
            }
            consuming = null;
            if (!BAASManager.HasInternet)
            {
                MessageFooter.SetMessage(Texts.Of("System/Server appears to be offline"));
                completed();
                return;
            }
            MatchInterface.Existing?.ShowPleaseWait(true);
            BAASManager.Instance.ConsumeBlueprintBoosts(
                finds, granted => End([.. granted.Select(static boost => new BlueprintBoost(boost))]), _ => End([]));

            void End(List<BlueprintBoost> boosts)
            {
                MatchInterface.Existing?.ShowPleaseWait(false);
                if (boosts.Count > 0)
                    Take(results, boosts);
                completed();
            }
        }
    }

    /// <summary>A game that ended before it heard what its boosters had brought gets it with the next login.</summary>
    public static void TakeLeftBoosts()
    {
        if (BAASManager.Instance.FindLeftBoosts() is not { Count: > 0 } finds)
            return;
        BAASManager.Instance.ConsumeBlueprintBoosts(finds, static granted =>
        {
            List<BlueprintBoost> boosts = [.. granted.Select(static boost => new BlueprintBoost(boost))];
            Profile.UpdateBlueprints(boosts);
            FreeBlueprintCurrency.UpdateUnprocessed(boosts);
        }, static _ => { });
    }

    static void Take(FinalResultData results, List<BlueprintBoost> boosts)
    {
        results.BlueprintBoosts = boosts;
        results.AddCompletedBlueprints(Profile.UpdateBlueprints(boosts));
        FreeBlueprintCurrency.UpdateUnprocessed(boosts);
    }

    static List<Blueprint> Add(IEnumerable<(UnitType Unit, FleetType Fleet, int Amount)> finds)
    {
        var owned = Profile.Instance.Blueprints;
        var completed = new List<Blueprint>();
        foreach (var (unit, fleet, amount) in finds)
        {
            var blueprint = owned.GetOrAdd((unit, fleet, 0), () => new Blueprint(unit, fleet) { State = BlueprintState.New });
            blueprint.CurrentAmount += amount;
            if (!blueprint.IsCompleted)
                continue;
            if (blueprint.State < BlueprintState.Unlocked)
                blueprint.State = BlueprintState.Unlocked;
            completed.Add(blueprint);
        }
        owned.Save();
        return completed;
    }

    /// <summary>None for a ship that is complete.</summary>
    static Record? Describe(Loot loot) => loot.IsUniversalBlueprint
        ? new()
        {
            ["ut"] = FreeBlueprintCurrency.UnitTypeValue.ToString(CultureInfo.InvariantCulture), ["ft"] = 0L, ["ca"] = (long)loot.Amount,
        }
        : Profile.GetBlueprint(loot.UnitType, loot.FleetType, 0) is { IsCompleted: false } blueprint ? blueprint.ToDictionary() : null;
}
