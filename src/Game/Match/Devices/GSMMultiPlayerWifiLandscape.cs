namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerWifiLandscape : GSMMultiPlayerWifi
{
    protected override bool IsLandscape => true;
}
