namespace Quarvel.Corvane;

/// <summary>Two people in one network.</summary>
public sealed class GSMMultiPlayerWifi : DeviceMatch;
