namespace Quarvel.Corvane.Tests.Ui.Shared;

/// <summary>What a plate shows of whom.</summary>
public sealed class PlateTests : GameTest
{
    static readonly string[] layers = ["Ground", "Wings", "Frame", "Emblem"];

    [Fact]
    public void Each_sees_what_the_other_wears()
    {
        var plate = PlayerPlate.Make(Interface);
        plate.Init(new PlayerData
        {
            Name = "Bo", NameplateId = 4, FrameId = 8, OuterFrameId = 2, EmblemId = 3, NameplateEffectId = 1, PortraitEffectId = 102,
        }, GameType.None);
        Assert.Equal((layers.Length, 2), (CountLayers(plate), CountEffects(plate)));
        Assert.Equal(PictureMode.Disc, Find<Picture>("Portrait/Face").Mode);

        // Somebody else's choice is none of his, nor does he wear what this program does not know.
        Profile.SetActiveFrame(new Frame(2));
        Assert.Equal(PictureMode.Disc, Find<Picture>("Portrait/Face").Mode);
        plate.Init(new PlayerData { Name = "Ada", FrameId = 9999, EmblemId = -4, NameplateId = 9999, PortraitEffectId = 9999 }, GameType.None);
        Assert.Equal((0, 0), (CountLayers(plate), CountEffects(plate)));
    }

    [Fact]
    public void The_players_own_plate_follows_him_and_takes_off_what_he_only_tried()
    {
        var plate = PlayerPlate.Make(Interface);
        plate.Init(Profile.GetPlayerData(), GameType.None);
        new Frame(2).Apply();
        new Emblem(1).Apply();
        Profile.SetActivePlateEffect(new PlateEffectData(5, PlateEffectData.NamePlateCategory));
        Assert.Equal((2, 1), (CountLayers(plate), CountEffects(plate)));
        plate.SetOuterFrame(new OuterFrame(3));
        plate.SetEmblem(null);
        Assert.Equal(2, CountLayers(plate));
        Options.GameOptions.EnablePlayerPlateEffects = false;
        plate.Init(Profile.GetPlayerData(), GameType.None);
        Assert.Equal((2, 0), (CountLayers(plate), CountEffects(plate)));
        Assert.False(Find<Picture>("Portrait/Wings").On);
    }

    [Theory]
    [InlineData(GameType.SinglePlayer, 0, "Hard 3 : –")]
    [InlineData(GameType.SinglePlayer, 3, "3 : –")]
    [InlineData(GameType.MultiPlayerWifi, 0, "3 : –")]
    public void The_record_says_at_which_level_it_was_won_where_there_is_room(GameType type, int emblem, string text)
    {
        var record = new Record { ["gt"] = (long)type, ["dif"] = (long)Difficulty.Hard, ["gw"] = 3L };
        PlayerPlate.Make(Interface).Init(new HumanPlayerData { Name = "Bo", EmblemId = emblem, ShortStatistics = record }, type);
        Assert.Equal(text, Find<Label>("Lower/Record").Text);
        Assert.EndsWith(": 3 won, – lost", Find("Lower/Record").Get<Tooltip>()!.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void An_emblem_that_is_put_on_takes_the_room_of_the_records_words()
    {
        PlayerPlate.Make(Interface, isLarge: true).Init(Profile.GetPlayerData(), GameType.SinglePlayer);
        var words = Find<Label>("Lower/Record").Text;
        new Emblem(1).Apply();
        Assert.Equal("0 : 0", Find<Label>("Lower/Record").Text);
        Assert.Equal(words, Find("Lower/Record").Get<Tooltip>()!.Text);
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(3, false, false)]
    [InlineData(3, true, true)]
    public void A_streak_takes_no_room_from_a_name_beside_an_emblem(int emblem, bool isLarge, bool isShown)
    {
        var plate = PlayerPlate.Make(Interface, isLarge: isLarge);
        plate.Init(new HumanPlayerData { Name = "Bo", EmblemId = emblem, ShortStatistics = new() { ["rwr"] = 12L } }, GameType.None);
        Assert.Equal(isShown, plate.Owner.GetAllInTree<OnFireText>().Exists(static fire => fire.Owner.Active));
        Assert.Equal(OnFireText.Flame, Find<Picture>("Portrait/Border").Tint);
    }

    [Theory]
    [InlineData(GameOverResult.Win, "5 : 3", false)]
    [InlineData(GameOverResult.Loss, "6 : 2", true)]
    [InlineData(GameOverResult.Draw, "5 : 2", true)]
    public void After_a_match_the_opponents_record_counts_it_too(GameOverResult own, string record, bool isOnFire)
    {
        var setup = GameSetup.Create();
        (setup.GameType, setup.ResultData) = (GameType.MultiPlayerQuickmatch, new FinalResultData { GameOverResult = own });
        var opponent = Player.CreatePlayer();
        opponent.PlayerData = setup.Player2Data =
            new HumanPlayerData { Name = "Bo", ShortStatistics = new() { ["gw"] = 5L, ["gl"] = 2L, ["rwr"] = 4L } };
        var plate = PlayerPlate.Make(Interface);
        plate.InitAfterMatch(opponent);
        Assert.Equal(record, Find<Label>("Lower/Record").Text);
        Assert.Equal(isOnFire, plate.Owner.GetAllInTree<OnFireText>().Exists(static fire => fire.Owner.Active));

        // He asks for a rematch, and tells his new record with it.
        opponent.PlayerData = new HumanPlayerData { Name = "Bo", ShortStatistics = new() { ["gw"] = 7L, ["gl"] = 4L } };
        plate.InitAfterMatch(opponent);
        Assert.Equal("7 : 4", Find<Label>("Lower/Record").Text);
    }

    [Fact]
    public void After_a_rated_match_no_plate_tells_the_rating_with_which_the_opponent_came()
    {
        var setup = GameSetup.Create();
        (setup.GameType, setup.ResultData) = (GameType.MultiPlayerBattleRatingMatch, new FinalResultData { GameOverResult = GameOverResult.Win });
        var opponent = Player.CreatePlayer();
        opponent.PlayerData = new HumanPlayerData { Name = "Bo", BattleRating = 400 };
        var plate = PlayerPlate.Make(Interface);
        plate.Init(opponent.PlayerData, setup.GameType);
        Assert.True(Find("Lower/BattleRating").Active);
        plate.InitAfterMatch(opponent);
        Assert.False(plate.Owner.FindInTree("BattleRating")!.Active);
    }

    static int CountLayers(PlayerPlate plate) => layers.Count(layer =>
    {
        var part = plate.Owner.FindInTree(layer)!;
        return part.Get<PlateGround>() is { } ground ? ground.Image is not null : part.GetInTree<Picture>() is { On: true };
    });

    static int CountEffects(PlayerPlate plate) =>
        plate.Owner.GetAllInTree<Element>().Count(static part => part.Owner.Name.StartsWith("Effect ", StringComparison.Ordinal));
}
