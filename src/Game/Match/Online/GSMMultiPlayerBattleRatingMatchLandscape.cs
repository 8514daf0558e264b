namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerBattleRatingMatchLandscape : GSMMultiPlayerBattleRatingMatch
{
    protected override bool IsLandscape => true;
}
