namespace Brinewake.Wire;

/// <summary>The part of a sign-in's answer that the line itself needs.</summary>
public sealed record Session(string ProfileId, string SessionToken)
{
    /// <summary>The addresses of all processes that serve the game: any of them will do.</summary>
    public string[] Servers { get; init; } = [];
}
