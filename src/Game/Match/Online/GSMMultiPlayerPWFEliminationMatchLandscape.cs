namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerPWFEliminationMatchLandscape : GSMMultiPlayerPWFEliminationMatch;
