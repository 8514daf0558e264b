namespace Brinewake.Wire;

/// <summary>A notice whose content stands in "data".</summary>
public sealed record News<T>(T Data);
