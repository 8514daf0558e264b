/*
 * Opens the help book at a page chosen by its type, and beside it the questions and the short
 * lesson. HelpFriends and HelpRewards first say how an online networker is made, since their pages
 * belong to play with others, and do so before the window opens.
 */
namespace Brinewake.Gallery.Halls;

/// <summary>The help book at its first page, at each kind of page, and what stands beside it.</summary>
public sealed class HelpBook : EmptyHall
{
    public void Help() => InstructionsWindow.ShowWindow(InstructionsPageType.Start);
    public void HelpChapter() => InstructionsWindow.ShowWindow(InstructionsPageType.RulesIndex);
    public void HelpPage() => InstructionsWindow.ShowWindow(InstructionsPageType.TutorialTutorial);
    public void HelpFriends()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        InstructionsWindow.ShowWindow(InstructionsPageType.PlayWithFriends);
    }

    public void HelpRanks() => InstructionsWindow.ShowWindow(InstructionsPageType.ExperienceAndRanks);
    public void HelpRewards()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        InstructionsWindow.ShowWindow(InstructionsPageType.LeaderboardRewardWeekly);
    }

    public void Questions() => FAQWindow.ShowWindow();
    public void ShortLesson() => TutorialWindow.ShowWindow(TutorialType.Ingame, continued: static () => { });
}
