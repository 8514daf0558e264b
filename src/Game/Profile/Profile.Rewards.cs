namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>Money can always be earned; an adornment is had once.</summary>
    public static bool HasMilestoneReward(RewardExperienceMilestoneData reward) => reward.Adornment is { IsOwned: true };

    /// <summary>Gives the player the adornment of a milestone. The server pays what is money.</summary>
    public static void TakeMilestoneReward(RewardExperienceMilestoneData reward) => reward.Adornment?.Award();

    /// <summary>The player has looked at everything that he can put on his plate.</summary>
    public void RemoveAllNewFlagsFromDecorations() => PlayerPrefsWrapper.SaveTogether(() =>
    {
        MarkSeen(Frames);
        MarkSeen(OuterFrames);
        MarkSeen(NamePlates);
        MarkSeen(Emblems);
        foreach (var title in AwardedTitles)
            title.IsNew = false;
        AwardedTitles.Save();

        static void MarkSeen<T>(OwnedThings<int, T> adornments) where T : DecorationBase<T>
        {
            foreach (var adornment in adornments)
                adornment.IsNew = false;
            adornments.Save();
        }
    });
}
