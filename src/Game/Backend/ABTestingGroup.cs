namespace Quarvel.Corvane;

public enum ABTestingGroup
{
    None = 0,
    GroupA = 1,
    GroupB = 2,
}
