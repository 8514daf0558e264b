namespace Quarvel.Corvane.Interface;

/// <summary>A small button beside a way to play: its sign, explained by the term, or the term itself where there is none.</summary>
public sealed record ModeAside(string Term, Action Do, Icon? Sign = null)
{
    /// <summary>How it stands there, for whoever asks.</summary>
    public string Standing { get; init; } = "";
}
