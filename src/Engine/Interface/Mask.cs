namespace Brinewake.Engine;

/// <summary>What lies below this element shows, and is touched, only within its rectangle.</summary>
public sealed class Mask : Component;
