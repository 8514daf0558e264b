namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerWifiLandscape : GSMMultiPlayerWifi;
