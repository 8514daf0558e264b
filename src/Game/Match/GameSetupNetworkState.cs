namespace Quarvel.Corvane;

/// <summary>How far two devices got in agreeing on a match. Stored and sent as its number.</summary>
public enum GameSetupNetworkState
{
    Undefined = 0,
    ClientsPlayerDataReceived = 1,
    HostsInitialGameSetupReceived = 2,
    ClientInitialGameSetupReceivedSucceeded = 3,
    SetGameRules = 4,
    HostsFinalGameSetupReceived = 5,
    ClientFinalGameSetupReceivedSucceeded = 6,
    SetFleetSetup = 7,
}
