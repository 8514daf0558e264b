/*
 * Checks how ship entries are found, and what happens when a catalogue or picture is missing. A
 * catalogue is loaded on the first use of Instance or by ForceLoad, and OnLoaded then reports it,
 * or null if there is none. The constructor collects these reports in loaded until Dispose.
 */
namespace Quarvel.Corvane.Tests.Content;

public sealed class BattleUnitIndexTests : SceneTest
{
    readonly List<BattleUnitIndex?> loaded = [];

    public BattleUnitIndexTests() => BattleUnitIndex.OnLoaded += loaded.Add;

    [Fact]
    public void Ships_are_found_by_fleet_kind_and_number()
    {
        var index = new BattleUnitIndex();
        // The raider's code is F1_U0_ID3, with Battleship as the zero value of UnitType. The
        // frigate has no Id, so its code F9_U2 ends without one.
        BattleUnitData raider = new() { FleetType = FleetType.German, Id = 3 },
            frigate = new() { FleetType = FleetType.Polish, UnitType = UnitType.Cruiser };
        index.AddData(raider);
        index.AddData(frigate);
        Host.Assets.Register<object>(nameof(BattleUnitIndex), () => index);
        Assert.Same(raider, BattleUnitIndex.Instance.GetData(FleetType.German, UnitType.Battleship, 3));
        Assert.Same(frigate, BattleUnitIndex.Instance.GetData("F9_U2"));
        Assert.Equal([raider], index.GetAllDataForFleetAndUnitType(FleetType.German, UnitType.Battleship));
        Assert.Null(index.GetData("F1_U0"));
        Assert.Contains("Shortcode F1_U0 not found in BattleUnitIndex!", Said);
        ExpectError("F1_U0_ID3 already exists");
        index.AddData(new BattleUnitData { FleetType = FleetType.German, Id = 3 });
        // The duplicate is reported and dropped; the first entry stays.
        Assert.Same(raider, index.GetData("F1_U0_ID3"));
        BattleUnitIndex.ForceLoad();
        // One report comes from the first use of Instance, the other from ForceLoad.
        Assert.Equal([index, index], loaded);
    }

    [Fact]
    public void Without_the_catalogue_an_empty_one_answers()
    {
        ExpectError("There is no Object \"BattleUnitIndex\"");
        ExpectError("key=\"BattleUnitIndex\"");
        ExpectError("Battle Unit Resources is null!");
        var empty = BattleUnitIndex.Instance;
        Assert.Same(empty, BattleUnitIndex.Instance);
        // Only one report for two uses: the empty catalogue is kept, and loading is not tried
        // again.
        Assert.Equal([null], loaded);
        Assert.Empty(empty.GetAllUnits());
        Assert.Null(empty.GetData("F1_U0_ID3"));
    }

    [Fact]
    public void Whoever_hears_that_a_catalogue_is_missing_may_ask_for_it()
    {
        ExpectError("There is no Object \"EmblemIndex\"");
        ExpectError("key=\"EmblemIndex\"");
        var heard = new List<int>();
        EmblemIndex.OnLoaded += Ask;
        EmblemIndex.ForceLoad();
        EmblemIndex.OnLoaded -= Ask;
        Assert.Equal([0], heard);

        // Asks for Instance from within the report, which must neither start another load nor
        // report again.
        void Ask(EmblemIndex? index) => heard.Add(EmblemIndex.Instance.All.Count());
    }

    [Fact]
    public void A_ship_loads_what_it_names()
    {
        var picture = new PixelImage(new Bitmap(1, 1));
        Host.Assets.Register<Image>("raider", () => picture);
        var ship = new BattleUnitData { GridSprite = "raider", PerspectiveSprite = "lost" };
        var got = new List<Image?>();
        ExpectError("There is no Image \"lost\"");
        ExpectError("key=\"lost\"");
        ship.LoadGridSprite(got.Add);
        ship.LoadPerspectiveSprite(got.Add);
        Assert.Equal([picture, null], got);
    }

    public override void Dispose()
    {
        // The event is static and would otherwise go on calling this test's list after its end.
        BattleUnitIndex.OnLoaded -= loaded.Add;
        base.Dispose();
    }
}
