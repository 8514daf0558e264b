namespace Brinewake.Wire;

/// <summary>Why the player should renew his game.</summary>
public sealed record UpdateWarning(string Headline, string Description);
