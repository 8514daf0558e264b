using System.Globalization;

namespace Quarvel.Corvane.Networking;

/// <summary>One step of a search: which rooms suit, how often it asks for one, and how long it waits between.</summary>
public sealed class RoomMatchmakingSearch
{
    const string Anybody = "null";
    static string? lastOpponentId;

    public RoomMatchmakingSearch(string condition, int maxCount = 1, float delay = 0, MatchmakingClasses shownClass = MatchmakingClasses.Undefined) =>
        (Pattern, MaxCount, Delay, ShownClass) = (condition, maxCount, delay, shownClass);

    /// <summary>What a server's list leaves out is reported and counts as nothing: a step without a number of tries is passed over.</summary>
    public RoomMatchmakingSearch(Record step)
    {
        Pattern = Find("cond") as string ?? "";
        MaxCount = QVHelper.SafeIntCast(Find("count"));
        Delay = QVHelper.SafeFloatCast(Find("delay")) / 1000;
        ShownClass = (MatchmakingClasses)QVHelper.SafeIntCast(Find("class"));

        object? Find(string key)
        {
            if (!step.TryGetValue(key, out var value))
                Host.Current.Log.Error($"key '{key}' not found!");
            return value;
        }
    }

    /// <summary>A step asks for the first time, and the dial follows.</summary>
    public static event Action<RoomMatchmakingSearch>? OnMatchmakingSearchChanged;

    /// <summary>Who was met last; a filter can leave him out. It becomes a part of one, so it holds nothing that a filter could read.</summary>
    public static string LastOpponentId
    {
        get => lastOpponentId ?? Anybody;
        set => lastOpponentId = value.Length > 0 && value.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_')
            ? value : Anybody;
    }

    public int MaxCount { get; }

    /// <summary>In seconds.</summary>
    public float Delay { get; }
    public MatchmakingClasses ShownClass { get; set; }
    string Pattern { get; }

    public void RaiseMatchmakingSearchChanged() => OnMatchmakingSearchChanged?.Invoke(this);

    /// <summary>The filter, ready to be sent.</summary>
    public string Condition(FleetSetupType fleetSetupType, RuleType ruleType)
    {
        var isRated = GameSetup.Instance.GameType == GameType.MultiPlayerBattleRatingMatch;
        if (isRated)
            (fleetSetupType, ruleType) = (GameSetup.Instance.FleetSetupType, GameSetup.Instance.RuleType);
        var filter = (RoomMatchmaker.IsBannedRoom ? RoomMatchmakingConditions.SameRules : Pattern)
            .Replace("#fst", Number((int)fleetSetupType), StringComparison.Ordinal)
            .Replace("#rt", Number((int)ruleType), StringComparison.Ordinal)
            .Replace("#luid", LastOpponentId, StringComparison.Ordinal)
            .Replace("#uip", BAASManager.Existing?.Account.ClientIp ?? Anybody, StringComparison.Ordinal);
        return RoomMatchmakingConditions.GetFilledInCondition(isRated ? filter : AddQuickMatchSettingsToCondition(filter));
    }

    /// <summary>Both players may ask for an experienced opponent.</summary>
    static string AddQuickMatchSettingsToCondition(string filter) => string.Create(CultureInfo.InvariantCulture,
        $"{filter} AND {RoomProperty.LeastMatches} <= {RoomMatchmaker.TotalQuickMatches}"
        + $" AND {RoomProperty.Matches} >= {QuickMatchSettings.Instance.GetMinTotalGames()}");

    static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);
}
