using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>How many plans a video brings to a ship, by its kind. The server knows.</summary>
public static class BlueprintsRewardedVideo
{
    static Record? rewards;

    public static void SetDictionary(Record told) => rewards = told;

    public static int GetReward(UnitType type) =>
        QVHelper.SafeIntCast(rewards?.GetValueOrDefault(type.ToString().ToLower(CultureInfo.InvariantCulture)));
}
