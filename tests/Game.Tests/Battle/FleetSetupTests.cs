/*
 * Checks the fleet setup as it is stored, compared and dressed. Its JSON text is the measure:
 * tests compare it to the letter, so key order, omitted fields and whether a number is quoted all
 * matter. Places and composition make a fleet what it is and enter its hash, while paint, nation
 * and special ships are looks that can be taken from one setup and put on another.
 */
namespace Quarvel.Corvane.Tests.Battle;

public sealed class FleetSetupTests : GameTest
{
    /// <summary>
    /// Unit and fleet types are plain numbers, places and rotation are quoted. The two ships of
    /// type 4 are told apart by ids 1 and 2.
    /// </summary>
    const string Classic =
        """{"li_u":[{"ut":0,"ft":0,"rot":"0","x":"0","y":"7"},{"ut":2,"ft":0,"rot":"0","x":"1","y":"8"},{"ut":4,"ft":0,"rot":"0","x":"2","y":"8","id":1},{"ut":4,"ft":0,"rot":"0","x":"3","y":"8","id":2},{"ut":5,"ft":0,"rot":"0","x":"4","y":"9"}],"fst":"2"}""";

    [Fact]
    public void A_setup_is_written_and_read_to_the_letter()
    {
        Assert.Equal("""{"li_u":[],"fst":"1"}""", FleetSetup.CreateEmpty().JsonData);
        Assert.Equal(Classic, FleetSetup.ClassicDefault().JsonData);
        // Fields left unset are not written: no losses are given here, so there is no "l" in the
        // text.
        var played = new FleetSetup { Title = "Fjord", Wins = 3, IsFavourite = true, Rotation = 90 };
        Assert.Equal("""{"li_u":[],"fst":"1","n":"Fjord","w":"3","f":1,"rot":"90"}""", played.JsonData);
        // Reading is more lenient than writing and takes numbers with or without quotes. The mere
        // presence of "f" makes a favourite, even with 0. The win rate is 1 / (1 + 3) = 0.25.
        var read = new FleetSetup("""{"li_u":[],"fst":2,"w":1,"l":"3","f":0}""");
        Assert.Equal((FleetSetupType.Classic, 1, 3, 0.25f, true), (read.FleetSetupType, read.Wins, read.Losses, read.WinRate, read.IsFavourite));
        Assert.Equal(played.JsonData, new FleetSetup(played.JsonData).JsonData);
        // With Losses at 0 this copy answers -1 instead of a ratio, so callers must not treat the
        // rate as lying between 0 and 1.
        Assert.Equal(-1, new FleetSetup(played) { Losses = 0 }.WinRate);
    }

    /// <summary>
    /// The rows lack a required field, hold a word where a number belongs, or have a ship that is
    /// no object; the last has an empty number in a nested list. The exception type may vary, but
    /// Json.IsDamage must recognise it.
    /// </summary>
    [Theory]
    [InlineData("""{"fst":"1"}""")]
    [InlineData("""{"li_u":[]}""")]
    [InlineData("""{"li_u":[],"fst":"many"}""")]
    [InlineData("""{"li_u":["ship"],"fst":"1"}""")]
    [InlineData("""{"li_u":[{"ut":0,"x":"two","y":"7"}],"fst":"1"}""")]
    [InlineData("""{"li_u":[{"ut":0,"y":"7"}],"fst":"1"}""")]
    [InlineData("""{"li_u":[{"ut":0,"x":"1","y":"7","rot":"up"}],"fst":"1"}""")]
    [InlineData("""{"li_u":[{"ut":0,"x":"1","y":"7","occpdt":[{"x":"1","y":""}]}],"fst":"1"}""")]
    public void A_damaged_setup_is_refused_before_it_reaches_a_board(string text) =>
        Assert.True(Json.IsDamage(Assert.ThrowsAny<Exception>(() => new FleetSetup(text))));

    [Fact]
    public void Only_places_and_composition_make_a_fleet_another_one()
    {
        // Both numbers come from an implementation of the hash that is not ours.
        Assert.Equal(2275761643u, OneShip("90").Hash);
        // The same rotation in quotes gives another hash, so the hash depends on how a value is
        // written, not just on its amount.
        Assert.Equal(265169789u, OneShip("\"90\"").Hash);
        var (fleet, same) = (FleetSetup.ClassicDefault(), FleetSetup.ClassicDefault());
        (same.Title, same.Wins) = ("Dressed", 4);
        same.SetFleetTypeAndUniqueBattleUnitIdForUnitType(UnitType.Cruiser, FleetType.French, 12, 0);
        same.ListUnits.ForEach(static ship => ship["sc_pj"] = "P1_V4");
        Assert.Equal(fleet.Hash, same.Hash);
        // Moving one ship from column 0 to 5 and changing the composition alone must each give a
        // new hash, hence three distinct values.
        var moved = new FleetSetup(fleet);
        moved.ListUnits[0]["x"] = "5";
        Assert.Equal(3, new[] { fleet.Hash, moved.Hash, new FleetSetup(fleet) { FleetSetupType = FleetSetupType.Standard }.Hash }.Distinct().Count());

        // With two dollar signs the doubled braces insert the rotation, and single braces stay
        // part of the JSON.
        static FleetSetup OneShip(string rotation) => new($$"""{"li_u":[{"ut":5,"x":"3","y":"4","rot":{{rotation}},"ft":3}],"fst":"1"}""");
    }

    [Fact]
    public void Each_composition_knows_its_ships()
    {
        Assert.True(FleetSetup.StandardDefault().IsStandardFleetSetupType);
        Assert.True(FleetSetup.StandardTutorial().HasFleetSetupValidUnits);
        Assert.Equal(10, FleetSetup.RussianDefault().ListUnits.Count);
        var fleet = FleetSetup.ClassicDefault();
        Assert.Equal(
            (true, false, false),
            (fleet.HasUnitType(UnitType.Battleship), fleet.HasUnitType(UnitType.Carrier), fleet.HasUnitType(UnitType.SeaFortress)));
        // The classic fleet has no carrier, so this sixth ship makes it invalid. The counts passed
        // below add up to five, and the check sum is 1.
        fleet.ListUnits.Add(UnitRecord.Default(UnitType.Carrier, 6, 7));
        Assert.Equal((false, 1), (fleet.HasFleetSetupValidUnits, fleet.GetFleetTypeCheckSum(new()
        {
            [UnitType.Battleship] = 1, [UnitType.Cruiser] = 1, [UnitType.Destroyer] = 2, [UnitType.PatrolBoat] = 1,
        })));
        // Index 0 gives the first destroyer, whose id is 1; 2 gives the one with id 2, and for 3
        // there is none.
        Assert.Equal((1, 2), (UnitRecord.IdOf(fleet.GetUnit(UnitType.Destroyer, 0)!), UnitRecord.IdOf(fleet.GetUnit(UnitType.Destroyer, 2)!)));
        Assert.Null(fleet.GetUnit(UnitType.Destroyer, 3));
        fleet.FleetSetupType = FleetSetupType.Undefined;
        ExpectError("Setting default units");
        ExpectError("FleetSetupType is Undefined!");
        // True reports that the ships were replaced by default ones, after both errors announced
        // above were logged.
        Assert.True(fleet.FixInvalidUnitsForFleetSetupType());
        Assert.Equal(6, fleet.ListUnits.Count);
    }

    [Fact]
    public void A_fleet_is_dressed_alone_and_shows_others_only_its_looks()
    {
        var fleet = FleetSetup.ClassicDefault();
        var copy = new FleetSetup(fleet);
        var looks = new FleetCustomization(fleet);
        foreach (var unit in looks.Units)
            unit.ShortCodePaintJob = "P1_V4";
        var second = looks.GetUnitCustomization(UnitType.Destroyer, 2)!;
        (second.FleetType, second.UniqueBattleUnitId) = (FleetType.Polish, 7);
        // The looks travel through JSON first, as they would between devices, so the copy is
        // dressed from what survives writing and reading.
        copy.InjectFleetCustomization(new FleetCustomization((Record)Json.Read(Json.Write(looks.ToDictionary()))!));
        // Painting the looks must not reach back into the fleet they were taken from.
        Assert.Equal(Classic, fleet.JsonData);
        Assert.Equal(
            """[{"ut":4,"ft":0,"id":1,"sc_pj":"P1_V4"},{"ut":4,"ft":9,"ubuid":7,"id":2,"sc_pj":"P1_V4"}]""", Json.Write(copy.FleetRepresentationData[2..4]));
        // The two still count as the same fleet, since the places agree; the next comparison looks
        // at nation, special ship and paint and finds them different.
        Assert.True(copy.CompareIsSame(fleet));
        Assert.False(copy.CompareUnitsHaveSameFleetTypeBattleUnitIdAndPaintJob(fleet));
        Assert.Equal(
            (FleetType.Polish, 7),
            (copy.GetFleetTypeForUnit(UnitType.Destroyer, 2), copy.GetUniqueBattleUnitIdForUnit(FleetType.Polish, UnitType.Destroyer, 2)));

        // The common look takes paint and special ship away again.
        copy.InjectFleetCustomization(new FleetCustomization(fleet));
        // The keys for paint and special ship must be gone, not merely emptied, or the text would
        // differ from the classic one.
        Assert.Equal(Classic, copy.JsonData);
    }
}
