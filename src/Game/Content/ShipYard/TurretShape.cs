namespace Quarvel.Corvane;

public enum TurretShape
{
    Cut,
    Wedge,
    Round,
    Long,
}
