namespace Quarvel.Corvane;

/// <summary>A match against the computer, both boards side by side.</summary>
public sealed class GSMSinglePlayerLandscape : GSMSinglePlayer;
