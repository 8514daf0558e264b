namespace Quarvel.Corvane;

public enum HonorProximityWarning
{
    None = 0,
    NearDishonored = 1,
    NearVeryDishonorable = 2,
}
