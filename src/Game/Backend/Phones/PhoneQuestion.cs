namespace Quarvel.Corvane;

/// <summary>How much a phone asks its player before it tells the game who he is.</summary>
public enum PhoneQuestion
{
    WhoIsIt,

    /// <summary>Nothing that he has not allowed before.</summary>
    Nothing,
    NameAndAddress,
}
