/*
 * Gets both fleets in place before the first turn. The player arranges his on grid 1 until
 * OnButtonStart records it and moves on to his turn, while PlaceEnemyFleet has the AI place the
 * other one and then spreads loot.
 */
namespace Quarvel.Corvane;

public partial class GSMSinglePlayer
{
    public override void PreparePlayer1FleetSetup()
    {
        InterfaceManager.SetUnitsVisibilityOnGrid(1, true);
        InterfaceManager.SetActiveGrid(1);
        InterfaceManager.SetBoardForFleetSetup(1, true);
        InterfaceManager.ShowFleetSetup(1);
        StateManager.SetGameState(GameState.Player1FleetSetup);
    }

    public override void HandlePlayer1FleetSetup()
    {
        InterfaceManager.EnableShipPlacing(1, true);
        AdsManager.Instance.ShowSinglePlayerRematchInterstitial();
    }

    public override void OnButtonAuto() => Player1!.Grid.PlaceFleetRandom();

    public override void OnButtonStart()
    {
        InterfaceManager.ResetUnitsVisualState();
        EnableShipPlacing(false);
        InterfaceManager.SetBoardForFleetSetup(1, false);
        InterfaceManager.SetUnitPlacingShadow(1, false);
        InterfaceManager.SetUnitPlacingShadow(2, false);
        InterfaceManager.SetUnitAnimations(1, true);
        // Read after placing has been switched off, so that the record holds the final
        // arrangement.
        Player1!.PlayerData.FleetSetup = Player1.Grid.GetFleetSetup();
        InterfaceManager.HideFleetSetup(() => StateManager.SetGameState(GameState.PreparePlayer1Turn));
    }

    void PlaceEnemyFleet()
    {
        Player2!.Ai?.PlaceFleet();
        Player2.PlayerData.FleetSetup = Player2.Grid.GetFleetSetup();
        SpreadLoot(Player1!);
    }

    void OnKeepDistanceChanged(bool keepDistance)
    {
        // Init subscribes before the AI exists, so an early change can arrive without one. It is
        // passed over here; Init places the fleet later, outside the tutorial.
        if (Player2?.Ai is not null)
            PlaceEnemyFleet();
    }
}
