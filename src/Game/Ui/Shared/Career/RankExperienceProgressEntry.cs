namespace Quarvel.Corvane.Interface;

/// <summary>A rank on the road of experience, and what its promotion pays.</summary>
public sealed class RankExperienceProgressEntry(RankExperienceMilestoneData milestone) : ExperienceProgressEntry(milestone)
{
    protected override bool IsLeft => true;

    protected override void Describe(SceneObject card)
    {
        Kit.Picture(card, QVHelper.GetRankIcon(milestone.Rank), SignSize, SignSize, "Sign");
        var texts = Name(card, RuleSetSettings.GetLocalizedRankTitle(milestone.Rank));
        // Above the last title, ranks differ by their stars.
        if (milestone.Rank > RuleSetSettings.MaxRank)
            Kit.Picture(card, QVHelper.GetDiamondSmallIcon(milestone.Rank), 30, 30, "Stars");
        if (RuleSetSettings.Instance.GetPromotionRewardBonusForRank(milestone.Rank) is > 0 and var bonus)
            Kit.Note(texts, text: Texts.Of("Windows/+ {amount} blueprints", ("amount", bonus)), name: "Bonus").Tint = Look.Foam;
    }
}
