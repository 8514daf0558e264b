namespace Quarvel.Corvane;

/// <summary>A phone's account for games, whose platform also shows what its player has achieved. The edition for a phone brings it.</summary>
public interface IPhoneGames : IPhoneAccount
{
    /// <summary>Reports an achievement as earned, or how many percent of it are done.</summary>
    void ReportAchievement(AchievementType achievement, float percent);

    void ReportSteps(AchievementType achievement, int currentSteps, int totalSteps);
    void ShowAchievements();
    void PostScore(long score);
    void ShowLeaderboard();
}
