namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerQuickmatchLandscape : GSMMultiPlayerQuickmatch;
