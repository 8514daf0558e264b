/*
 * Checks the ships that sail on the menu and before a match. The menu tests change the profile,
 * the looks or the model offsets and then read the scene objects of the fleet. The battle test
 * goes on from the menu to the opponents' panel and follows both fleets step by step until that
 * panel closes. The last test builds a single fleet by hand, without menu or match.
 */
using System.Numerics;
using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Ui.Battle;

public sealed class SailingFleetTests : MenuTest
{
    [Fact]
    public void The_menu_shows_the_fleet_that_the_player_has_chosen()
    {
        OpenMenu();
        Assert.Equal("Battleship Carrier Cruiser Destroyer PatrolBoat Submarine", Sailing());
        // The looks change while the menu is open and no step follows, so the ship on show must be
        // repainted in place.
        ShipLooks.Equip(FleetSetupType.Standard, UnitType.Battleship, 0, FleetType.Japanese, 0);
        ShipLooks.Paint(UnitType.Battleship, FleetType.Japanese, 0, "P1_V2");
        var flagship = Host.Scenes.Find<FleetRepresentator>()!.Owner.Find("Battleship")!.GetInTree<Paintwork>()!.Design;
        Assert.Equal((FleetType.Japanese, PaintJobCode.Read("P1_V2")), (flagship.Fleet, flagship.Paint));

        TapAndRest("Tabs/Settings");
        Profile.SetCurrentFleetSetupType(FleetSetupType.Russian);
        TapAndRest("Tabs/Battle");
        Assert.Equal("Cruiser Destroyer Destroyer PatrolBoat PatrolBoat PatrolBoat", Sailing());
        Assert.False(Host.Platform.KeepsScreenOn);

        // Sorted, so the order of the children does not matter; duplicates stay, so the number of
        // ships of a type is checked as well.
        string Sailing() =>
            string.Join(' ',
                Host.Scenes.Find<FleetRepresentator>()!.Owner.Children.Where(static ship => ship.Active).Select(static ship => ship.Name).Order());
    }

    [Fact]
    public void A_model_that_lies_off_its_middle_is_moved_on_the_board_and_under_way()
    {
        UnitModelOffsetData.Offsets.Add((new(UnitType.Cruiser, FleetType.Neutral), new Vector3(0.5f, 0, 0)));
        OpenMenu();
        Assert.Equal(0.5f, Find("Fleet/Cruiser/Model").Pose.Position.X);
        TapAndRest("Tabs/Fleet");
        var ships = Host.Scenes.FindAll<BattleUnit>();
        // 0.5 has an exact binary form, so comparing with == is sound here. A second ship with the
        // offset would lengthen the list and fail.
        Assert.Equal([UnitType.Cruiser], ships.Where(static ship => ship.Model!.Pose.Position.X == 0.5f).Select(static ship => ship.UnitType));
    }

    [Theory]
    [InlineData(false, 5, 6)]
    [InlineData(true, 1.2, 2)]
    public void Both_fleets_come_into_battle_bow_first_unless_the_player_is_impatient(bool isTapped, double soonest, double latest)
    {
        Profile.SetCurrentFleetSetupType(FleetSetupType.Russian);
        OpenMenu();
        TapAndRest("SINGLE PLAYER");
        TapAndRest("Continue");
        Tap("START BATTLE");
        StepUntil(static () => Panel.CurrentPanel is OpponentsPresentationPanel, 15, "the opponents show");
        var ships = Host.Scenes.FindAll<VersusFleetRepresentator>().SelectMany(static fleet => fleet.Owner.Children).ToList();
        // Ten a side: the six ships that the menu shows for this setup and four sea fortresses,
        // which make the eight counted at the end.
        Assert.Equal(20, ships.Count);
        Assert.True(Host.Platform.KeepsScreenOn);
        var before = ships.ConvertAll(static ship => ship.Pose.Position.Y);
        var begun = Host.Clock.Time;
        while (Panel.CurrentPanel is OpponentsPresentationPanel)
        {
            Step();
            // No ship may slip back between two steps. Closing the panel destroys the ships, and
            // destroyed ones are let through.
            Assert.All(ships.Zip(before), static pair => Assert.True(pair.First.IsDestroyed || pair.First.Pose.Position.Y >= pair.Second));
            // Exact equality taps once, on the step that ends one second after the start. Steps
            // that jumped over that moment would leave the fleets untouched, and the match would
            // begin after the two seconds allowed.
            if (isTapped && Host.Clock.Time - begun == TimeSpan.FromSeconds(1))
                Tap("Versus");
            if (!ships[0].IsDestroyed)
                before = ships.ConvertAll(static ship => ship.Pose.Position.Y);
        }
        Assert.InRange((Host.Clock.Time - begun).TotalSeconds, soonest, latest);
        Assert.Equal(8, ships.Zip(before).Count(static pair => pair.First.Name == nameof(UnitType.SeaFortress)));
    }

    [Fact]
    public void An_enemy_whose_fleet_nobody_knows_does_not_hold_the_match_up()
    {
        var isDone = false;
        var fleet = new SceneObject("Fleet").Add(new VersusFleetRepresentator
        {
            Stage = new SceneObject("Stage").Add(new BattleStage()), Half = Interface.Element!, Water = Interface.Element!, Heading = 1,
            Side = -Vector2.UnitX, Colors = default,
        });
        // Without a setup there may be nothing to move, yet the callback must still come, within
        // 5.1 seconds.
        fleet.Init(null);
        fleet.PopIn(() => isDone = true);
        Step(seconds: 5.1);
        Assert.True(isDone);
    }
}
