namespace Quarvel.Corvane;

/// <summary>Two people in one network.</summary>
public class GSMMultiPlayerWifi : DeviceMatch;
