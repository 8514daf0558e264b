namespace Quarvel.Corvane.Interface;

/// <summary>What a list of questions and answers is about.</summary>
public enum FAQCategory
{
    General = 0,
    Blueprints = 1,
    Ranks = 2,
    Technical = 3,
    Game = 4,
    LeaderboardRewardWeekly = 5,
    LeaderboardRewardMonthly = 6,
    LeaderboardRewardAlltime = 7,
    Profile = 8,
}
