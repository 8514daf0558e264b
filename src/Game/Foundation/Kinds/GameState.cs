/*
 * Gives each state of a match an explicit number, so entries may change places in the source, but
 * a changed number would make a stored or received match read as another state.
 */
namespace Quarvel.Corvane;

/// <summary>Where a match stands. Stored and sent as its number.</summary>
public enum GameState
{
    None = 0,
    InitDone = 1,
    ReconnectInitDone = 2,
    PreparePlayer1FleetSetup = 3,
    PreparePlayer2FleetSetup = 4,
    Player1FleetSetup = 5,
    Player2FleetSetup = 6,
    WaitingForOpponentsFleetSetup = 7,
    TransferPlayer1Data = 8,
    TransferPlayer2Data = 9,
    WaitingForOpponentsData = 10,
    PreparePlayer1Turn = 11,
    PreparePlayer2Turn = 12,
    Player1Turn = 13,
    Player2Turn = 14,
    GameOver = 15,
    PreSimultaneousPhase = 16,
    ProcessSimultaneousPhase = 17,
    PostSimultaneousPhase = 18,
    WaitingForOpponentsShots = 19,
    Stop = 666,
}
