namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>Money can always be earned; an adornment is had once.</summary>
    public static bool HasMilestoneReward(RewardExperienceMilestoneData reward) => reward.RewardType switch
    {
        RewardType.Emblem => Instance.Emblems.Has(reward.Id),
        RewardType.Frame => Instance.Frames.Has(reward.Id),
        RewardType.OuterFrame => Instance.OuterFrames.Has(reward.Id),
        RewardType.Nameplate => Instance.NamePlates.Has(reward.Id),
        _ => false,
    };

    /// <summary>Gives the player the adornment of a milestone. The server pays what is money.</summary>
    public static void TakeMilestoneReward(RewardExperienceMilestoneData reward)
    {
        switch (reward.RewardType)
        {
            case RewardType.Emblem:
                Instance.Emblems.Add(Earned(new Emblem(reward.Id)));
                break;
            case RewardType.Frame:
                Instance.Frames.Add(Earned(new Frame(reward.Id)));
                break;
            case RewardType.OuterFrame:
                Instance.OuterFrames.Add(Earned(new OuterFrame(reward.Id)));
                break;
            case RewardType.Nameplate:
                Instance.NamePlates.Add(Earned(new NamePlate(reward.Id)));
                break;
        }

        static T Earned<T>(T adornment) where T : Adornment
        {
            (adornment.OwnType, adornment.IsNew) = (DurableOwnType.Earned, true);
            return adornment;
        }
    }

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

        static void MarkSeen<T>(OwnedThings<int, T> adornments) where T : Adornment
        {
            foreach (var adornment in adornments)
                adornment.IsNew = false;
            adornments.Save();
        }
    });
}
