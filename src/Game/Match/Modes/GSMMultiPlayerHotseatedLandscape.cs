namespace Quarvel.Corvane;

/// <summary>Two people at one wide screen.</summary>
public sealed class GSMMultiPlayerHotseatedLandscape : GSMMultiPlayerHotseated;
