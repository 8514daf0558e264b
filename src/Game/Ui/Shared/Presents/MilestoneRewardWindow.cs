using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Tells of what the player's experience has earned him: something for his plate, which he can put on at once, or money.</summary>
public sealed class MilestoneRewardWindow : PresentWindow<MilestoneRewardWindow, RewardExperienceMilestoneData>
{
    const float FaceSize = 130;

    /// <summary>Who gets so much sees the richest light.</summary>
    const float Fortune = 300;

    /// <summary>What lies around a portrait shows with it, what lies beneath a name with all of the plate.</summary>
    static readonly Dictionary<RewardType, ScaleAndPosition> adjustments = new()
    {
        [RewardType.Emblem] = new(0.8f),
        [RewardType.Frame] = new(1.5f),
        [RewardType.OuterFrame] = new(1.3f),
        [RewardType.Nameplate] = new(1.5f, new(20, 0)),
    };
    readonly Dictionary<RewardType, PresentGain> gains = [];
    Picture imageReward = null!;
    SceneObject worn = null!;
    Label textUse = null!;
    NormalButton buttonUse = null!;
    ReachableShipText ship = null!;
    DoubleCurrencyAwardButton buttonDouble = null!;
    int amount;

    public static WindowData? ShowWindow(Present present) =>
        RewardExperienceMilestoneData.From(present.Read) is { RewardType: not RewardType.None } reward ? ShowWindow(reward) : null;

    /// <param name="rewardData">What was booked. Money is the sum of all milestones that were paid together.</param>
    public static WindowData ShowWindow(RewardExperienceMilestoneData rewardData) => Open(rewardData);

    protected override void Fill(RewardExperienceMilestoneData request)
    {
        foreach (var old in worn.Children.ToArray())
            old.Destroy();
        var isMoney = request.Adornment is null;
        if (!WasVisible)
            amount = request.Amount;
        foreach (var (type, gain) in gains)
            gain.Set(type == request.RewardType ? amount : 0);
        imageReward.Owner.Active = isMoney;
        textUse.Owner.Active = request.RewardType != RewardType.Gold;
        textUse.Text = Texts.Of(isMoney ? "Career/For any ship" : "Career/For your plate");
        buttonUse.Owner.Active = !isMoney;
        buttonDouble.SetUnavailable();
        ship.Owner.Active = false;
        if (request.Adornment is { } adornment)
        {
            Stage.Title.Text = adornment.LocalizedTitle;
            Stage.SetLight(Shine.Warm, 1.5f);
            Show(request);
            return;
        }
        var isGold = request.RewardType == RewardType.Gold;
        Stage.Title.Text = Texts.Of(isGold ? "Career/Gold" : "Career/Blueprints");
        Stage.SetLight(isGold ? Shine.Warm : Look.Foam, 0.5f + Math.Min(1.5f, 1.5f * amount / Fortune));
        imageReward.Image = isGold ? TreasureImages.Gold : TreasureImages.Blueprints;
        if (!isGold)
            ship.Refresh();
        if (amount > 0 && amount == request.Amount) // or a video has doubled it before an interruption
            buttonDouble.Init(
                isGold ? CurrencyType.Gold : CurrencyType.UniBlueprints, FormattableString.Invariant($"xp{request.Experience}"), amount);
    }

    protected override void BuildPresent()
    {
        imageReward = Kit.Picture(Stage.Thing, null, name: "Money");
        worn = Kit.Box(Stage.Thing, "Adornment");
        Stage.Caption.Text = Texts.Of("Windows/Milestone reached");
        gains[RewardType.Gold] = Stage.AddGain(CurrencyType.Gold);
        gains[RewardType.UniBlueprints] = Stage.AddGain(CurrencyType.UniBlueprints);
        textUse = Kit.Text(Stage.Words, align: TextAlign.Center, name: "Use");
        ship = ReachableShipText.Make(Stage.Words);
        buttonUse = Kit.SecondaryButton(Stage.Words, "Career/Put it on", Wear);
        buttonDouble = DoubleCurrencyAwardButton.Make(
            Stage.Words, nameof(MilestoneRewardWindow), AdsPlacements.RewardedVideo.DoubleMilestoneRewardWindowGold);
        buttonDouble.OnCurrencyAwarded += (_, awarded) => gains[Asked.RewardType].Set(amount += awarded);
    }

    /// <summary>Shows it as the player will wear it.</summary>
    void Show(RewardExperienceMilestoneData reward)
    {
        var place = adjustments[reward.RewardType];
        worn.Pose.Scale = new Vector3(place.Scale);
        worn.Element!.Position = place.Position;
        var player = Profile.GetPlayerData();
        switch (reward.RewardType)
        {
            case RewardType.Frame:
                player.FrameId = reward.Id;
                player.OuterFrameId = 0;
                PlayerFace.Make(worn, FaceSize).Init(player);
                break;
            case RewardType.OuterFrame:
                player.OuterFrameId = reward.Id;
                PlayerFace.Make(worn, FaceSize).Init(player);
                break;
            case RewardType.Nameplate:
                player.NameplateId = reward.Id;
                var plate = PlayerPlate.Make(worn);
                plate.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(PlayerPlate.Width, PlayerPlate.Height));
                plate.Init(player, GameType.None);
                break;
            default:
                reward.Adornment!.LoadOnImageTarget(Kit.Picture(worn, null));
                break;
        }
    }

    void Wear()
    {
        Asked.Adornment!.Apply();
        buttonUse.Owner.Active = false;
        textUse.Text = Texts.Of("Windows/Worn");
    }
}
