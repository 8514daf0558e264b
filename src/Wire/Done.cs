namespace Brinewake.Wire;

/// <summary>The answer that tells nothing but its success.</summary>
public sealed record Done;
