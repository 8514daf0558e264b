/*
 * Turns the score of a match into experience for ships and notes it as progress entries in the
 * results. ProcessScore sends completed ships outside the fleet through Rest and the fleet's units
 * through Sail. Both end in Learn, as does the later video bonus, so levels and rewards are noted
 * in one place.
 */
namespace Quarvel.Corvane;

/// <summary>What the player's ships learn from a match: those that sailed much, those in port a little.</summary>
public static class ExperienceResults
{
    /// <summary>
    /// The product is cut to a whole number, so a score of 1234 gives 123.
    /// </summary>
    const float ActiveShare = 0.1f;

    extension(BlueprintExperience)
    {
        /// <summary>The caller saves.</summary>
        public static void ProcessScore(int score, FleetSetup fleet, FinalResultData results)
        {
            foreach (var blueprint in Profile.Instance.Blueprints)
            {
                // Ships that are active in the fleet are passed over here, as the second loop
                // deals with them.
                if (blueprint.IsCompleted && !fleet.HasActiveUnit(blueprint.UnitType, blueprint.FleetType, 0))
                    Rest(blueprint.Experience, BlueprintExperience.GetPassiveScoreBonus(score), results);
            }
            foreach (var unit in fleet.ListUnits)
            {
                var (unitType, fleetType) = (UnitRecord.UnitTypeOf(unit), UnitRecord.FleetTypeOf(unit));
                if (unitType == UnitType.SeaFortress)
                    continue;
                // A unit without a blueprint is logged and skipped, and the rest still learn.
                if (Profile.GetBlueprint(unitType, fleetType, UnitRecord.UniqueIdOf(unit)) is { } sailing)
                    Sail(sailing.Experience, (int)(score * ActiveShare), results);
                else
                    Host.Current.Log.Warning($"Blueprint not found: {unitType} {fleetType}");
            }
        }

        /// <summary>What a watched video adds to the ships that sailed.</summary>
        public static void AddBonusToBlueprintExperience(List<UnitExperienceProgressData> progresses, int bonusScore)
        {
            foreach (var progress in progresses.Where(static progress => !progress.IsPassive))
            {
                Learn(progress, ship => ship.Gain(bonusScore));
                // The bonus is kept apart from XPProgress, which stays as the match left it.
                progress.InstantXPBonus = bonusScore;
            }
            Profile.Instance.Blueprints.Save();
            PaintJobManager.Save();
        }
    }

    /// <summary>Ships in port are told of only when they rise.</summary>
    static void Rest(BlueprintExperience ship, int gain, FinalResultData results)
    {
        var progress = new UnitExperienceProgressData(ship.Blueprint, isPassive: true) { XPProgress = gain };
        // The experience is gained in any case; only the entry is dropped if the level stays the
        // same.
        Learn(progress, resting => resting.GainInPort(gain));
        if (progress.IsLevelUp)
            results.UnitExperienceProgresses.Add(progress);
    }

    /// <summary>Two of a kind learn twice, and are told of as one.</summary>
    static void Sail(BlueprintExperience ship, int gain, FinalResultData results)
    {
        // A second unit with the same blueprint finds the entry of the first and adds to it.
        var progress = results.UnitExperienceProgresses.Find(told => told.Blueprint == ship.Blueprint);
        if (progress is null)
            results.UnitExperienceProgresses.Add(progress = new UnitExperienceProgressData(ship.Blueprint));
        Learn(progress, sailing => sailing.Gain(gain));
        progress.XPProgress += gain;
    }

    static void Learn(UnitExperienceProgressData progress, Func<BlueprintExperience, List<string>> gain)
    {
        var ship = progress.Blueprint.Experience;
        // The starting level is noted before the first gain and then kept. A ship that rises from
        // 2 to 3 in the match and to 4 with the bonus shows 2 and 4.
        if (progress.PreviousLevel < 0)
            progress.PreviousLevel = ship.Level;
        progress.RewardShortCodes.AddRange(gain(ship));
        progress.Level = ship.Level;
    }
}
