/*
 * Checks how ships get their models, paint, names and pictures, both from setup records and from
 * entries in BattleUnitIndex. A test first adds its entry or edits its record and only then
 * creates the ship or board, because the look is chosen from that data. Results that come late are
 * awaited with Step, then compared as model names, pixels or JSON.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Battle;

public sealed class ShipTests : BoardTest
{
    [Fact]
    public void A_screen_has_a_model_at_once_and_hears_of_a_special_one()
    {
        // UnitType is left out, so the entry gets the enum's zero value, Battleship, which is also
        // what the second request below asks for.
        BattleUnitIndex.Instance.AddData(new BattleUnitData { FleetType = FleetType.German, Id = 3, UnitModel = "modelRussianCruiser" });
        var arrived = new List<UnitModel>();
        var common = UnitModel.GetUnitModel(UnitType.Battleship, FleetType.German, onLoaded: arrived.Add);
        var special = UnitModel.GetUnitModel(UnitType.Battleship, FleetType.German, 3, onLoaded: arrived.Add);
        Step();
        Assert.Equal([common, special], arrived);
        // The special model's name fits neither the requested kind nor the fleet, so it can only
        // have come from the entry.
        Assert.Equal(("modelGermanBattleship", "modelRussianCruiser"), (common.TfModel!.Name, special.TfModel!.Name));
    }

    /// <summary>Newer games may send paints that this one does not know.</summary>
    [Theory]
    [InlineData("P4_V2", "P4_V2")]
    [InlineData("P4_CP2", "P4_V2")]
    [InlineData("default", "")]
    [InlineData("P4_V10", "")]
    [InlineData("P99_V1", "")]
    [InlineData("P1_V-1", "")]
    public void A_ship_wears_the_paint_of_its_record_or_its_nations_own(string code, string worn)
    {
        var record = UnitRecord.Default(UnitType.Cruiser, 5, 5);
        record["sc_pj"] = code;
        var ship = BattleUnit.CreateUnitFromSetupData(record, Grid.Create(null, 1))!;
        Step(2);
        // P4_CP2 falls back to P4_V2, while codes such as P4_V10 or P1_V-1 leave an empty paint,
        // which prints as "". Single also demands exactly one Paintwork per ship.
        Assert.Equal(worn, ship.Owner.GetAllInTree<Paintwork>().Single().Design.Paint.ToString());
    }

    [Fact]
    public void A_ship_is_painted_where_it_lies()
    {
        var ship = BattleUnit.CreateUnitFromSetupData(UnitRecord.Default(UnitType.Cruiser, 5, 5), Grid.Create(null, 1))!;
        Step(2);
        // Decks runs before any painting and copies its bytes, so later rendering cannot alter the
        // picture used for comparison.
        var (plain, paint) = (Decks(), PaintJobCode.Read("P4_V2"));
        ship.Model!.PreparePaintJob(paint);
        // There is no Step after this, so the new pixels must be there as soon as the call
        // returns.
        ship.Model.AttachPaintJob(paint);
        Assert.NotEqual(plain, Decks());

        // Looks the textured part up anew on each call, so a texture that was swapped for another
        // is seen too.
        byte[] Decks() =>
            ship.Owner.GetAllInTree<Model3D>().First(static part => part.Material.Texture is not null).Material.Texture!.Render(1).Pixels.ToArray();
    }

    [Fact]
    public void A_special_ship_brings_its_own_look_and_name()
    {
        var picture = new PixelImage(new Bitmap(1, 1));
        Host.Assets.Register<Image>("raider", () => picture);
        BattleUnitIndex.Instance.AddData(new BattleUnitData
        {
            FleetType = FleetType.German, UnitType = UnitType.Cruiser, Id = 3, GridSprite = "raider",
            GridUnitModel = "gridmodelRussianCruiser", ScaleGridSprite = new Vector3(0.5f),
            LocalizationKey = "hitMarker_bolt", AnimationTriggers = ["RocketStart"],
        });
        var record = Ship(UnitType.Cruiser, 4, 4);
        (record["ft"], record["ubuid"], record["sc_pj"]) = (1L, 3L, "P1_V4");
        // Each ship gets a board of its own, since both lie on the same cells.
        var (special, common) = (Put(MakeBoard(), record).Single(), Put(MakeBoard(), Ship(UnitType.Cruiser, 4, 4)).Single());
        var flat = special.Owner.Find("Sprite")!;
        Assert.Equal(("Thunderbolt", "gridmodelRussianCruiser", 0.5f), (special.GetLocalizedUnitTypeName, special.Model!.TfModel!.Name, flat.Pose.Scale.X));
        special.SetIsInvalidPosition(true);
        Assert.Same(picture, flat.Get<Sprite>()!.Image);
        special.ResetVisualState();
        // The written record keeps paint and ubuid, and gives positions as strings. With rot 0, a
        // cruiser at y 4 covers four cells, y 2 to 5: two before its position and one after.
        Assert.Equal("""{"sc_pj":"P1_V4","ubuid":3,"ut":2,"ft":1,"rot":0,"x":"4","y":"4","occpdt":[{"x":"4","y":"2"},{"x":"4","y":"3"},{"x":"4","y":"4"},{"x":"4","y":"5"}]}""", Json.Write(special.FleetSetupData));
        Assert.Equal(("Cruiser", "gridmodelNeutralCruiser"), (common.GetLocalizedUnitTypeName, common.Model!.TfModel!.Name));

        // The first movement comes at once, a wreck's never.
        special.EnableAnimations(true);
        common.Hitpoints = 0;
        common.EnableAnimations(true);
        Step();
        Assert.Equal(("RocketStart", null), (special.Model.DefaultAnimator!.Playing, common.Model.DefaultAnimator!.Playing));

        // A ship that the catalogue does not know is a common one.
        special.SetFleetType(FleetType.Polish, 99, forceUpdate: false);
        // The unknown id 99 is not kept but becomes 0, while the fleet still changes to Polish.
        Assert.Equal((0, "gridmodelPolishCruiser"), (special.UniqueBattleUnitId, special.Model.TfModel!.Name));
    }

    [Fact]
    public void Ships_change_their_looks_where_they_stand()
    {
        var board = MakeBoard(FleetSetup.ClassicDefault());
        var places = board.GetFleetSetup();
        var looks = FleetSetup.ClassicDefault();
        // The last argument, 2, reaches the second destroyer: in the names expected below the
        // first stays neutral.
        looks.SetFleetTypeAndUniqueBattleUnitIdForUnitType(UnitType.Destroyer, FleetType.Turkish, 0, 2);
        // The board has no carrier. It must be reported and passed over without keeping the other
        // ships from changing.
        looks.ListUnits.Add(Ship(UnitType.Carrier, 0, 0));
        ExpectError("Carrier 0 not found in grid!");
        looks.SetFleetTypeAndUniqueBattleUnitIdForUnitType(UnitType.Battleship, FleetType.Indian, 0, 0);
        board.UpdateUnits(looks);
        Assert.Equal(
            ["gridmodelIndianBattleship", "gridmodelNeutralCruiser", "gridmodelNeutralDestroyer", "gridmodelTurkishDestroyer", "gridmodelNeutralPatrolBoat"],
            board.Owner.GetAllInTree<BattleUnit>().Select(static ship => ship.Model!.TfModel!.Name));
        Assert.True(board.IsSetupOccupationSame(places));
    }
}
