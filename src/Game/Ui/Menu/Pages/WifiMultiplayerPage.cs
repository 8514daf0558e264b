namespace Quarvel.Corvane.Interface;

public sealed class WifiMultiplayerPage() : NearbyPage("LOCAL NETWORK", ModeStart.HostWifi, ModeStart.JoinWifi);
