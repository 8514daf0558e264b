using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A decoration and how often the player has earned it.</summary>
public sealed class Medal
{
    int? overrideScore;

    public Medal(MedalType type, int amount = 1) => (medalType, count) = (type, amount);

    public Medal(Record dict)
    {
        if (dict.TryGetValue("t", out var type))
            medalType = (MedalType)QVHelper.SafeIntCast(type);
        else
            Host.Current.Log.Error("No Medal Type found!");
        dict.Read("c", value => count = QVHelper.SafeIntCast(value));
    }

    public MedalType medalType { get; }
    public int count { get; set; }

    /// <summary>What the medal adds to a match; a single one may be worth more than its kind.</summary>
    public int Score { get => overrideScore ?? ScoreSettings.GetMedalScore(medalType); set => overrideScore = value < 0 ? null : value; }

    public Record ToDictionary() => new() { ["t"] = (long)medalType, ["c"] = count.ToString(CultureInfo.InvariantCulture) };
}
