namespace Brinewake.Wire;

/// <summary>Makes these players friends of the caller. They are not asked, and need not have him among theirs.</summary>
public sealed record AddFriends(string[] ProfileIds) : ICall<Done>
{
    /// <summary>Nobody has more.</summary>
    public const int Most = 200;

    public static string Name => "friend/add";
}
