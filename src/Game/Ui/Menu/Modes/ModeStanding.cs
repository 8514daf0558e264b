namespace Quarvel.Corvane.Interface;

/// <summary>
/// How a way to play stands just now, in a few words such as "3 friends are free". The menu asks for it each second, so whoever answers keeps
/// nothing and follows no events.
/// </summary>
public sealed record ModeStanding(string Words = "")
{
    /// <summary>Something of the player's own waits there, such as a match that he left: the words are written in gold.</summary>
    public bool Waits { get; init; }

    /// <summary>Whether he can play now. The words of what is closed say when it opens, or for whom.</summary>
    public bool IsOpen { get; init; } = true;

    /// <summary>How much others have said there that the player has not read.</summary>
    public int News { get; init; }

    /// <summary>What a touch does instead of beginning anew.</summary>
    public Action? Begin { get; init; }

    /// <summary>Where its matches count.</summary>
    public ModeAside? Board { get; init; }

    /// <summary>What else one can do there.</summary>
    public ModeAside? Aside { get; init; }
}
