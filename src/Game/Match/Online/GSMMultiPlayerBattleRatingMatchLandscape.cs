namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerBattleRatingMatchLandscape : GSMMultiPlayerBattleRatingMatch;
