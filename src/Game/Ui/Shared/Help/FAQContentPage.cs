namespace Quarvel.Corvane.Interface;

/// <summary>A page of the help book that is a list: of questions with their answers, or of all ranks.</summary>
public sealed class FAQContentPage : InstructionsPage
{
    protected override void BuildContent(SceneObject content) =>
        Kit.Box(content, "Questions").Sized(share: 1).Add(new FAQListController()).Init(PageType switch
        {
            InstructionsPageType.FAQTechnical => FAQCategory.Technical,
            InstructionsPageType.FAQGame => FAQCategory.Game,
            InstructionsPageType.FAQProfile => FAQCategory.Profile,
            InstructionsPageType.ExperienceAndRanks => FAQCategory.Ranks,
            InstructionsPageType.LeaderboardRewardWeekly => FAQCategory.LeaderboardRewardWeekly,
            InstructionsPageType.LeaderboardRewardMonthly => FAQCategory.LeaderboardRewardMonthly,
            InstructionsPageType.LeaderboardRewardAlltime => FAQCategory.LeaderboardRewardAlltime,
            InstructionsPageType.BlueprintsHints => FAQCategory.Blueprints,
            _ => FAQCategory.General,
        });
}
