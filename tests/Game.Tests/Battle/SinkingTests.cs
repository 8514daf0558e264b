/*
 * Follows a battleship from its last hit to its wreck, with and without animation, water and high
 * display settings. HitAll prepares the shared board and ship, so each test calls it first and
 * then MarkAsDestroyed. Time is then stepped forward, and IsShown and IsMarkedAsWreck tell what
 * the player would see.
 */
namespace Quarvel.Corvane.Tests.Battle;

public sealed class SinkingTests : BoardTest
{
    Grid board = null!;
    BattleUnit ship = null!;

    void HitAll(DisplaySettings display = DisplaySettings.High, bool water = true)
    {
        Options.GameOptions.DisplaySettings = display;
        Options.GameOptions.EnableWaterEffect = Options.GameOptions.EnableWaterEffectForGrid = water;
        board = MakeBoard();
        ship = Put(board, Ship(UnitType.Battleship, 4, 4)).Single();
        // An enemy's ship is seen only once it sinks.
        board.SetUnitVisibility(false);
        foreach (var cell in ship.Connectors)
            GridMarker.SetHitMarker(cell.ConnectedTile!, null, animate: false);
        Assert.Equal((false, false), (IsShown("Model"), IsShown("Sprite2D")));
        // Having no hitpoints left does not start the sinking here; the tests do that with
        // MarkAsDestroyed.
        ship.Hitpoints = 0;
    }

    [Fact]
    public void A_ship_burns_from_cell_to_cell_before_it_goes_down()
    {
        HitAll();
        ship.MarkAsDestroyed(animate: true);
        var fires = new List<int>();
        Step(seconds: 0.6);
        // Samples fall at 0.6, 0.76, 0.92, 1.08, 1.24 and 1.4 seconds, one more fire each time.
        // The loop ends at 1.56 seconds, before the wreck is marked; 0.5 seconds later, at 2.06,
        // it must be.
        for (var i = 0; i < 6; i++)
        {
            // The ship itself and the "Hits and Misses" child are left out, as their particles are
            // not these fires.
            fires.Add(board.Owner.Children.Count(
                static child => child.GetInTree<Particles>() is not null && child.Get<BattleUnit>() is null && child.Name != "Hits and Misses"));
            Step(seconds: 0.16);
        }
        Assert.Equal([0, 1, 2, 3, 4, 5], fires);
        Assert.False(IsMarkedAsWreck);
        Step(seconds: 0.5);
        Assert.True(IsMarkedAsWreck);
    }

    [Theory]
    [InlineData(true, DisplaySettings.High, true, true, false, true)]
    [InlineData(true, DisplaySettings.High, false, true, true, false)]
    [InlineData(false, DisplaySettings.High, true, true, false, true)]
    [InlineData(false, DisplaySettings.High, false, false, true, false)]
    [InlineData(true, DisplaySettings.Low, true, false, true, false)]
    [InlineData(false, DisplaySettings.Low, true, false, true, false)]
    public void A_wreck_lies_under_the_water_or_shows_as_a_picture(
        bool animate, DisplaySettings display, bool water, bool showsModelAtFirst, bool showsPicture, bool showsModelAtLast)
    {
        HitAll(display, water);
        ship.MarkAsDestroyed(animate);
        // Only an animated sinking at high settings takes time; the other cases must be finished
        // almost at once.
        Step(seconds: animate && display == DisplaySettings.High ? 2.1 : 0.02);
        Assert.Equal((showsModelAtFirst, showsPicture, true), (IsShown("Model"), IsShown("Sprite"), IsMarkedAsWreck));
        // Long enough for a model without water to go: in the second case model and picture show
        // together at first, and only the picture remains.
        Step(seconds: 41);
        Assert.Equal((showsModelAtLast, showsPicture), (IsShown("Model"), IsShown("Sprite")));
        Assert.False(IsShown("Sprite2D"));
    }

    bool IsShown(string part) => part == "Model" ? ship.Model!.TfModel.Alive() is { ActiveInTree: true } : ship.Owner.Find(part)!.Active;

    /// <summary>
    /// One cell without an active marker holding an InactiveMarker sprite is enough to make this
    /// false.
    /// </summary>
    bool IsMarkedAsWreck => Array.TrueForAll(ship.Connectors, static cell =>
        cell.ConnectedTile!.GridMarker!.Owner is { Active: true } marker
        && marker.GetAllInTree<Sprite>().Exists(static sprite => sprite.Owner.Parent!.Name == "InactiveMarker"));
}
