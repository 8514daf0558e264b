namespace Quarvel.Corvane.Interface;

public sealed class BluetoothMultiplayerPage() : NearbyPage("BLUETOOTH", ModeStart.HostBluetooth, ModeStart.JoinBluetooth);
