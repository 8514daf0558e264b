namespace Quarvel.Corvane;

public enum FlagPattern
{
    None,
    BandsAcross,
    BandsAlong,
    Cross,
    Crescent,
    Diamond,
    Canton,
}
