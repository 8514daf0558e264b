namespace Quarvel.Corvane.Tests.Ui.Shared;

/// <summary>What a plate shows of whom.</summary>
public sealed class PlateTests : GameTest
{
    static readonly string[] layers = ["Ground", "Wings", "Frame", "Emblem"];

    [Fact]
    public void Each_sees_what_the_other_wears()
    {
        var plate = PlayerPlate.Make(Interface);
        plate.Init(new PlayerData { Name = "Bo", NameplateId = 4, FrameId = 8, OuterFrameId = 2, EmblemId = 3, NameplateEffectId = 1, PortraitEffectId = 102 }, GameType.None);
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

    static int CountLayers(PlayerPlate plate) => layers.Count(layer =>
    {
        var part = plate.Owner.FindInTree(layer)!;
        return part.Get<PlateGround>() is { } ground ? ground.Image is not null : part.GetInTree<Picture>() is { On: true };
    });

    static int CountEffects(PlayerPlate plate) => plate.Owner.GetAllInTree<Element>().Count(static part => part.Owner.Name.StartsWith("Effect ", StringComparison.Ordinal));
}
