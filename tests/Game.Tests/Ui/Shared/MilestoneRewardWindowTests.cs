using Brinewake.Gallery;
using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class MilestoneRewardWindowTests : GameTest
{
    readonly PlayedServer server = new();

    public MilestoneRewardWindowTests() : base(culture: "en-US") => BuiltInContent.Register(Host.Assets);

    [Theory]
    [InlineData(RewardType.Emblem)]
    [InlineData(RewardType.Frame)]
    [InlineData(RewardType.OuterFrame)]
    [InlineData(RewardType.Nameplate)]
    public void An_adornment_is_put_on_at_once(RewardType type)
    {
        var reward = new RewardExperienceMilestoneData(100, type, Id: 101);
        MilestoneRewardWindow.ShowWindow(reward);
        Step(seconds: 3);
        Assert.Equal(reward.Adornment!.LocalizedTitle, Find<Label>("Words/Title").Text);
        Tap("Put it on");
        Assert.Equal((false, "Worn"), (Find("Put it on").Active, Find<Label>("Words/Use").Text));
        var worn = Profile.GetPlayerData();
        Assert.Equal(101, type switch
        {
            RewardType.Emblem => worn.EmblemId,
            RewardType.Frame => worn.FrameId,
            RewardType.OuterFrame => worn.OuterFrameId,
            _ => worn.NameplateId,
        });
    }

    [Theory]
    [InlineData(RewardType.Gold, "Gold", "Gold")]
    [InlineData(RewardType.UniBlueprints, "UniBlueprints", "FreeBlueprints")]
    public void Money_counts_up_and_a_video_brings_it_once_more(RewardType type, string line, string currency)
    {
        GameScenes.Connect(server).Init(null, static () => { });
        server.Tell("""{"profileId":"p1"}""");
        Step(3);
        PlayedAdvertiser.Lend();
        MilestoneRewardWindow.ShowWindow(new RewardExperienceMilestoneData(3800, type, 250));
        Step(seconds: 5);
        Assert.Equal("+250", Find<Label>($"{line}/Amount").Text);
        Tap("Double it");
        Step(2);
        var wish = Json.Write(server.Tell("""{"response":{"awarded":250}}"""));
        Assert.Equal($$"""{"currency":"{{currency}}","reference":"xp3800","amount":250}""", wish);
        Step(seconds: 3);
        Assert.Equal(("+500", false), (Find<Label>($"{line}/Amount").Text, Find("Double it").Active));
    }
}
