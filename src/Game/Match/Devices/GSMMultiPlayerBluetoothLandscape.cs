namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerBluetoothLandscape : GSMMultiPlayerBluetooth
{
    protected override bool IsLandscape => true;
}
