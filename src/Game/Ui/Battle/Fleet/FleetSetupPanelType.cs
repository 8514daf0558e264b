namespace Quarvel.Corvane.Interface;

/// <summary>For which kind of match a fleet is placed.</summary>
public enum FleetSetupPanelType
{
    /// <summary>For none: the fleet tab of the menu.</summary>
    Extern = 0,
    SinglePlayer = 1,
    MultiplayerHotseated = 2,
    MultiplayerQuickmatch = 3,
    MultiplayerPlayWithFriends = 4,
    MultiplayerLocalNetwork = 5,
}
