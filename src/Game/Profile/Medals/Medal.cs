using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A decoration and how often the player has earned it.</summary>
public sealed class Medal
{
    int? overrideScore;

    public Medal(MedalType type, int amount = 1) => (MedalType, Count) = (type, amount);

    public Medal(Record dict)
    {
        if (dict.TryGetValue("t", out var type))
            MedalType = (MedalType)QVHelper.SafeIntCast(type);
        else
            Host.Current.Log.Error("No Medal Type found!");
        dict.Read("c", value => Count = QVHelper.SafeIntCast(value));
    }

    public MedalType MedalType { get; }
    public int Count { get; set; }

    /// <summary>What the medal adds to a match; a single one may be worth more than its kind.</summary>
    public int Score { get => overrideScore ?? ScoreSettings.GetMedalScore(MedalType); set => overrideScore = value < 0 ? null : value; }

    public Record ToDictionary() => new() { ["t"] = (long)MedalType, ["c"] = Count.ToString(CultureInfo.InvariantCulture) };
}
