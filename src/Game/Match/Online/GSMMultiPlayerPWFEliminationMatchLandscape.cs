namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerPWFEliminationMatchLandscape : GSMMultiPlayerPWFEliminationMatch
{
    protected override bool IsLandscape => true;
}
