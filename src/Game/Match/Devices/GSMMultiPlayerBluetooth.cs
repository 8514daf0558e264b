namespace Quarvel.Corvane;

/// <summary>Two people in one room, over the radio.</summary>
public class GSMMultiPlayerBluetooth : DeviceMatch;
