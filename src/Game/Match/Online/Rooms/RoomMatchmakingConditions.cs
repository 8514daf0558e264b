using System.Globalization;

namespace Quarvel.Corvane.Networking;

/// <summary>In which order a search asks for which rooms: by the server's lists, or by the game's own.</summary>
public static class RoomMatchmakingConditions
{
    internal const string SameRules = $"{RoomProperty.Fleet} = #fst AND {RoomProperty.Rule} = #rt";

    /// <summary>The server's lists, by the names of the classes.</summary>
    public static Record? MatchmakingConditionsQuickMatch { get; set; }
    public static Record? MatchmakingConditionsBattleRatingMatch { get; set; }

    /// <summary>The steps for this player, from the opponents who suit him best to everybody.</summary>
    public static List<RoomMatchmakingSearch> GetConditionsForMatch(GameType gameType)
    {
        var isRated = gameType == GameType.MultiPlayerBattleRatingMatch;
        var own = GetOwnClass(gameType);
        var lists = isRated ? MatchmakingConditionsBattleRatingMatch : MatchmakingConditionsQuickMatch;
        if (lists?.GetValueOrDefault(Name(own)) is List<object?> told
            && told.OfType<Record>().Select(static step => new RoomMatchmakingSearch(step))
                .Where(static step => step.MaxCount > 0).ToList() is { Count: > 0 } steps)
            return steps;
        // Two of any strength meet in the end, since each step leaves more of them in.
        string[] conditions = isRated
            ? [Within("battleRating", 100), SameRules]
            : [Within("rank", 2), Within("rank", 4), $"{SameRules} AND {RoomProperty.Rank} > 0"];
        return [.. conditions.Select(condition => new RoomMatchmakingSearch(condition, shownClass: own))];

        string Within(string figure, int distance)
        {
            var property = isRated ? RoomProperty.Rating : RoomProperty.Rank;
            return $"{SameRules} AND {property} > [{figure} - {distance}] AND {property} < [{figure} + {distance}]";
        }
    }

    public static MatchmakingClasses GetOwnClass(GameType gameType) => gameType == GameType.MultiPlayerBattleRatingMatch
        ? GetMatchmakingClassForBattleRating(BattleRatingMatchSettings.BattleRating)
        : GetMatchmakingClassForRank(Profile.GetRank());

    public static MatchmakingClasses GetMatchmakingClassForRank(int rank) => rank switch
    {
        < 7 => MatchmakingClasses.Tier1,
        < 11 => MatchmakingClasses.Tier2,
        < 17 => MatchmakingClasses.Tier3,
        < 23 => MatchmakingClasses.Tier4,
        _ => MatchmakingClasses.Tier5,
    };

    public static MatchmakingClasses GetMatchmakingClassForBattleRating(int battleRating) => battleRating switch
    {
        < 300 => MatchmakingClasses.Tier1,
        < 500 => MatchmakingClasses.Tier2,
        < 800 => MatchmakingClasses.Tier3,
        < 1200 => MatchmakingClasses.Tier4,
        _ => MatchmakingClasses.Tier5,
    };

    /// <summary>Puts the player's own figures in the place of brackets such as "[rank + 2]".</summary>
    public static string GetFilledInCondition(string condition)
    {
        while (condition.IndexOf('[', StringComparison.Ordinal) is >= 0 and var start)
        {
            var end = condition.IndexOf(']', start);
            if (end < 0)
            {
                Host.Current.Log.Error("There's no ending ']'");
                break;
            }
            var expression = condition[start..(end + 1)];
            condition = condition.Replace(expression, ProcessExpression(expression), StringComparison.Ordinal);
        }
        return condition;
    }

    public static string ProcessExpression(string expression)
    {
        var inner = expression.Trim('[', ']');
        var sign = inner.IndexOfAny(['+', '-']);
        var value = GetParameterValue((sign < 0 ? inner : inner[..sign]).Trim());
        if (sign >= 0)
            value += QVHelper.SafeIntCast(inner[(sign + 1)..].Trim()) * (inner[sign] == '+' ? 1 : -1);
        return value.ToString(CultureInfo.InvariantCulture);
    }

    static int GetParameterValue(string parameter) => parameter switch
    {
        "rank" => Profile.GetRank(),
        "battleRating" => BattleRatingMatchSettings.BattleRating,
        _ => 0,
    };

    static string Name(MatchmakingClasses tier) => string.Create(CultureInfo.InvariantCulture, $"tier{(int)tier}");
}
