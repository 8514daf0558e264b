namespace Quarvel.Corvane.Interface;

/// <summary>Money or an adornment that waits on the road of experience.</summary>
public sealed class RewardExperienceProgressEntry(RewardExperienceMilestoneData milestone) : ExperienceProgressEntry(milestone)
{
    const float AdornmentSize = 72;

    protected override bool IsLeft => false;

    protected override void Describe(SceneObject card)
    {
        var sign = Kit.Box(card, "Sign", SignSize, SignSize);
        if (milestone.Adornment is { } adornment)
        {
            // What is worn around a portrait is drawn on a field of twice its size.
            var size = adornment is NamePlate ? SignSize : AdornmentSize;
            adornment.LoadOnImageTarget(Kit.Picture(sign, null, size, size, "Thing"));
            Kit.Note(Name(card, adornment.LocalizedTitle), "Career/For your plate", name: "Use");
            return;
        }
        var isGold = milestone.RewardType == RewardType.Gold;
        Kit.Sign(sign, isGold ? Icon.Gold : Icon.Blueprint, isGold ? Look.Gold : Look.Foam, 40);
        Name(card, Texts.Of(isGold ? "Windows/+ {amount} gold" : "Windows/+ {amount} blueprints", ("amount", milestone.Amount)));
    }
}
