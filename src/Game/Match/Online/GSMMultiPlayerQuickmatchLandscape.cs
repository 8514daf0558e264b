namespace Quarvel.Corvane;

public sealed class GSMMultiPlayerQuickmatchLandscape : GSMMultiPlayerQuickmatch
{
    protected override bool IsLandscape => true;
}
