namespace Brinewake.Engine;

/// <summary>Words that can be tapped: [kind=value]words[/kind].</summary>
public sealed record TextLink(string Kind, string Value);
