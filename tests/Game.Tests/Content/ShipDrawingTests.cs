namespace Quarvel.Corvane.Tests.Content;

public sealed class ShipDrawingTests : GameTest
{
    [Fact]
    public void A_ship_grows_out_of_its_drawing_from_the_keel_up()
    {
        Host.Screen.Resize(1280, 640);
        var canvas = new SceneObject("Canvas").Add(new Canvas()).Owner;
        Kit.Backdrop(canvas);
        var grid = Kit.Grid(canvas, 2, 290);
        foreach (var amount in (int[])[0, 300, 900, 1200])
            Kit.Picture(grid, new Blueprint(UnitType.Battleship, FleetType.Japanese).Draw(amount, 640));
        Step(2);
        MatchesPicture("drawings");
    }
}
