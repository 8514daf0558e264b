namespace Brinewake.Server.Files;

/// <summary>What a picture shows that others should not see. Games have a text for each name.</summary>
enum ImageCheckResult
{
    None = 0,

    /// <summary>Nobody could look at it.</summary>
    Error = 1,
    Ok = 2,
    Nudity = 3,
    NudityPartial = 4,
    Offensive = 5,
    Gore = 6,
    Profanity = 7,
}
