/*
 * Shows moments of a match for two at one screen. ChangeOfSeats is empty because entering the hall
 * is all it needs; the others wait for the panel they call up.
 */
namespace Brinewake.Gallery.Halls;

public sealed class HotseatMatch() : MatchHall(GameType.MultiPlayerHotSeated)
{
    public void ChangeOfSeats() { }

    public IEnumerator<Wait> PlaceFleet()
    {
        Panel.CurrentPanel!.PopOut();
        yield return For<FleetSetupPanel>();
    }

    public IEnumerator<Wait> HotseatResult()
    {
        Player.Player1!.IsDefeated = true;
        // The first three units of the winner stay afloat, the rest lose their hitpoints.
        foreach (var unit in Player.Player2!.ListUnits.Skip(3))
            unit.Hitpoints = 0;
        (Player.Player1!.Points, Player.Player2!.Points) = (90, 240);
        MatchInterface.Current.ShowHotseatResult(turn: 23, winner: 2);
        yield return For<HotseatedGameOverPanel>();
    }
}
