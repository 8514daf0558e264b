/*
 * Turns a payout into what the player sees of it: one amount, the name of its places, a medal and
 * a tooltip. Show puts medal and amount into a cell of the board and hangs Explain on it, which
 * lists the amounts in full. PayoutStairs calls the same helpers for its steps, so a change here
 * shows in both. Nothing is stored between calls.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>How the reward of a place is told.</summary>
static class LeaderboardReward
{
    const float MedalWidth = 20;

    /// <summary>What matters most of it: gold, then event coins, then points.</summary>
    public static int AmountOf(TournamentPayoutRewardData reward) =>
        reward.Gold > 0 ? reward.Gold : reward.EventCoins > 0 ? reward.EventCoins : reward.Points;

    /// <summary>
    /// The arm for value 1 must stand before the general one for absolute places, which would match
    /// it too. A value of 3 is named as place 3, top 3 or top 3%, depending on the condition's
    /// type; other types give an empty text.
    /// </summary>
    public static string NamePlaces(TournamentPayoutCondition condition) => condition switch
    {
        { ConditionType: TournamentPayoutConditionType.Absolute, Value: 1 } => Texts.Of("Ranking/First"),
        { ConditionType: TournamentPayoutConditionType.Absolute } => Texts.Of("Ranking/Place {place}", ("place", condition.Value)),
        { ConditionType: TournamentPayoutConditionType.UpToRank } => Texts.Of("Ranking/Top {places}", ("places", condition.Value)),
        { ConditionType: TournamentPayoutConditionType.UpToPercent } => Texts.Of("Ranking/Top {percent}%", ("percent", condition.Value)),
        _ => "",
    };

    /// <summary>The medal that counts in the player's record; none for lower places.</summary>
    public static Image? MedalOf(LeaderboardData board, TournamentPayoutRewardData reward)
    {
        var isLong = board.RotationType is
            LeaderboardRotationType.Monthly or LeaderboardRotationType.Season or LeaderboardRotationType.PreviousSeason;
        // Plain boards take their medal from the tier alone, monthly or weekly by the rotation.
        // Championship and battle-rated boards go on to a ChampionshipMedal.
        if (board.ChampionshipType == LeaderboardChampionshipType.None && board.LeaderboardType != LeaderboardType.BattleRatedMatch)
            return isLong ? Leaderboard.GetMonthlyLeaderboardMedal(reward.Tier) : Leaderboard.GetWeeklyLeaderboardMedal(reward.Tier);
        // A long rotation counts as the championship itself, whatever the board says. A weekly
        // battle-rated board passes on its own type, even None, and IsValid then decides whether
        // there is a medal.
        var medal = new ChampionshipMedal(
            board.LeaderboardType, isLong ? LeaderboardChampionshipType.Championship : board.ChampionshipType, reward.Tier, 1);
        return medal.IsValid ? medal.GetSprite() : null;
    }

    /// <summary>Medal and money in a row of the board.</summary>
    public static void Show(SceneObject cell, LeaderboardData board, TournamentPayoutRewardData reward, bool isOwn)
    {
        var amount = AmountOf(reward);
        // A place that brings nothing leaves the cell empty, without medal or tooltip.
        if (amount == 0)
            return;
        if (MedalOf(board, reward) is { } medal)
            Kit.Picture(cell, medal, MedalWidth, MedalWidth * 1.4f, "Medal");
        var label = Kit.Figure(cell, "+" + Figures.Write(amount), name: "Reward");
        (label.Style, label.Wraps) = (Look.Figure with { Size = 19 }, false);
        // Gold decides the colour as it decides the amount in AmountOf, so figure and tint speak
        // of the same money.
        label.Tint = reward.Gold > 0 ? Look.Gold : Look.Foam;
        // What the week still has to bring is not his yet.
        if (isOwn && reward is { Gold: 0, EventCoins: > 0 })
            label.Tint = label.Tint.WithAlpha(0.5f);
        cell.Add(new Tooltip { Content = bubble => Explain(bubble, board, reward) });
    }

    /// <summary>All that the place brings.</summary>
    public static void Explain(SceneObject bubble, LeaderboardData board, TournamentPayoutRewardData reward)
    {
        Kit.Subtitle(bubble, text: NamePlaces(reward.Condition), name: "Title");
        Line(reward.Gold, "Ranking/{count} gold");
        Line(reward.EventCoins, "Ranking/{count} event coins");
        Line(reward.Points, board.ChampionshipType == LeaderboardChampionshipType.None ? "Ranking/{count} points"
            : "Ranking/{count} points for the month");

        // Each kind above zero gets its own line: 50 gold and 20 points make two lines here, while
        // the row shows only +50.
        void Line(int count, string term)
        {
            if (count > 0)
                Kit.Note(bubble, text: Texts.Of(term, ("count", count)), name: "Line");
        }
    }
}
