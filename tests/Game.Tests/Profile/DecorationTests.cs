namespace Quarvel.Corvane.Tests.Profiles;

/// <summary>What a player wears on his plate.</summary>
public sealed class DecorationTests : GameTest
{
    [Theory]
    [InlineData("""{"id":7}""", """{"id":7}""", """{"id":7,"t":7}""")]
    [InlineData("""{"id":7,"ot":3,"n":0}""", """{"id":7,"ot":3,"n":1}""", """{"id":7,"ot":3,"n":1,"t":7}""")]
    [InlineData("""{"id":3,"t":8}""", """{"id":3}""", """{"id":8,"t":8}""")]
    [InlineData("{}", """{"id":0}""", """{"id":0,"t":0}""")]
    public void An_adornment_is_kept_as_a_short_record(string stored, string frame, string emblem)
    {
        var record = (Record)Json.Read(stored)!;
        Assert.Equal((frame, emblem), (Json.Write(new Frame(record).ToDictionary()), Json.Write(new Emblem(record).ToDictionary())));
    }

    [Fact]
    public void A_reward_is_told_and_what_was_paid_for_is_not()
    {
        var told = new List<string>();
        Frame.OnFrameAwarded += frame => told.Add($"{frame.Type} {frame.Id}");
        Emblem.OnEmblemAwarded += emblem => told.Add($"{emblem.Type} {emblem.Id}");
        new Frame(3).Award();
        new Frame(4).Claim(DurableOwnType.PurchasedWithGold);
        new Emblem(1).Award();
        new Emblem(1).Award();
        new Emblem(2).Claim(DurableOwnType.PurchasedWithGold);
        new Emblem(3).Claim(DurableOwnType.Gifted);
        Assert.Equal(["Frame 3", "Emblem 1", "Emblem 3"], told);
        Assert.Equal((2, 3, true), (Profile.Instance.Frames.Count, Profile.Instance.Emblems.Count, Profile.Instance.Frames.Get(3)!.IsNew));
        Assert.Equal([0, 1, 2, 3], Emblem.AvailableEmblems.Take(4).Select(static emblem => emblem.Id));

        // Windows that tell of a reward put on one of their own making.
        new Frame(3).Apply();
        Assert.False(Profile.Instance.Frames.Get(3)!.IsNew);
    }

    [Fact]
    public void What_this_program_does_not_know_shows_nothing()
    {
        IDecoration[] unknown = [new Frame(9999), new OuterFrame(-1), new NamePlate(9999), new Emblem(9999)];
        var picture = Kit.Picture(Interface, Avatar.GetAvatar(AvatarType.PortraitPerson_1));
        Assert.All(unknown, adornment =>
        {
            Assert.Equal((false, 0, ""), (adornment.IsPurchasable, adornment.Cost, adornment.LocalizedTitle));
            adornment.LoadOnImageTarget(picture);
            Assert.False(picture.On);
        });
        Assert.Empty(Said);
    }

    [Fact]
    public void Prices_follow_the_server()
    {
        var frame = new Frame(2);
        Assert.Equal((600, 300), (frame.Cost, EventRewardCost.GetEventRewardCost(EventRewardCostTier.Tier15)));
        CustomizationCost.ProcessCustomizationCost(new() { ["t7"] = 650L, ["t6"] = "dear", ["t11"] = 5L });
        EventRewardCost.ProcessCost(new() { ["t15"] = 310L, ["t11"] = 5L });
        Assert.Equal(
            (650, 450, 310), (frame.Cost, new Frame(3).Cost, EventRewardCost.GetEventRewardCost(EventRewardCostTier.Tier15)));
        Assert.Throws<ArgumentOutOfRangeException>(static () => EventRewardCost.GetEventRewardCost((EventRewardCostTier)10));
    }

    [Fact]
    public void A_picture_that_comes_late_never_covers_a_newer_choice()
    {
        var picture = Kit.Picture(Interface, null);
        var (old, chosen) = (Avatar.GetAvatar(AvatarType.PortraitPerson_1), Avatar.GetAvatar(AvatarType.PortraitPerson_2));
        Action<Image?> late = static _ => { };
        LatestImage.Show(picture, answer => late = answer);
        LatestImage.Show(picture, answer => answer(chosen));
        late(old);
        Assert.Same(chosen, picture.Image);
    }

    [Fact]
    public void Event_coins_buy_marks_and_effects()
    {
        var effects = PlayerPlateEffectIndex.Instance;
        IEventReward[] rewards = [effects.GetData(5)!, effects.GetData(106)!, HitMarkerReward.ForSale[^1]];
        Assert.Equal(
            ["PlateFXPlate 0 200", "PlateFXPortrait 1 400", "HitMarker 0 160"],
            rewards.Select(static reward => $"{reward.Type} {reward.CategoryId} {reward.Cost}"));
        foreach (var reward in rewards)
        {
            Assert.False(reward.IsAlreadyPurchased);
            reward.Claim();
            reward.Claim();
            Assert.True(reward.IsAlreadyPurchased);
        }
        Assert.Equal((2, 2), (Profile.Instance.PlateEffects.Count, Profile.Instance.HitMarkers.Count));
        Assert.Equal((6, 6, 0), (effects.GetList(true, false).Count, effects.GetList(false, true).Count, effects.GetList(false, false).Count));
        Assert.Equal([5, 106], effects.GetList([new(106, 1), new(777, 0), new(5, 0)]).Select(static effect => effect.Id));
        Assert.Contains("777", Assert.Single(Said), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("""{"decoQmWeek":"3"}""", 5, 0)]
    [InlineData("""{"decoQmWeek":8,"decoQmMonth":1}""", 0, 7)]
    [InlineData("{}", 0, 0)]
    public void Old_places_in_tournaments_became_frames_and_wings_once(string told, int frames, int wings)
    {
        DecorationToAdornments.ConvertDecorationTiersToAdornments((Record)Json.Read(told)!);
        DecorationToAdornments.ConvertDecorationTiersToAdornments(new() { ["decoQmWeek"] = 1L, ["decoQmMonth"] = 1L });
        Assert.Equal((frames, wings), (Profile.Instance.Frames.Count, Profile.Instance.OuterFrames.Count));
        Assert.All(Profile.Instance.Frames, static frame => Assert.Equal((DurableOwnType.Earned, true), (frame.OwnType, frame.IsNew)));
    }

    [Fact]
    public void Points_of_weeks_bring_frames_and_those_of_months_wings()
    {
        DecorationToAdornments.AwardReachedTiers(new() { ["pointsDecoWeekly"] = 199L, ["pointsDecoMonthly"] = 99L });
        Assert.Equal([7], Profile.Instance.Frames.Select(static frame => frame.Id));
        DecorationToAdornments.AwardReachedTiers(new() { ["pointsDecoWeekly"] = 300L, ["pointsDecoMonthly"] = 3200L });
        Assert.Equal([7, 6, 5], Profile.Instance.Frames.Select(static frame => frame.Id));
        Assert.Equal(7, Profile.Instance.OuterFrames.Count);
    }
}
