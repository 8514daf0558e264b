namespace Quarvel.Corvane;

/// <summary>The answer to a touched tile under simultaneous rules. Stored and sent as its number.</summary>
public enum MarkTargetResult
{
    Undefined = 0,
    MarkTarget = 1,
    MarkFinalTarget = 2,
    RemoveTarget = 3,
    Invalid = 4,
}
