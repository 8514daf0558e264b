namespace Quarvel.Corvane;

/// <summary>A recorded match, both boards side by side.</summary>
public sealed class GSMReplayLandscape : GSMReplay;
