namespace Quarvel.Corvane;

/// <summary>Which half of the players somebody belongs to when two ways of doing a thing are compared.</summary>
public static class ABTesting
{
    const int FirstOfGroupB = 50;

    /// <summary>None while nobody is logged in.</summary>
    public static ABTestingGroup ABTestGroup => BAASManager.AbTestingGroup switch
    {
        null or < 0 => ABTestingGroup.None,
        < FirstOfGroupB => ABTestingGroup.GroupA,
        _ => ABTestingGroup.GroupB,
    };
}
