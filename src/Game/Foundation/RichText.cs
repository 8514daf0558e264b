namespace Quarvel.Corvane;

/// <summary>A figure of a text whose tags act. It never holds what a player typed.</summary>
public readonly record struct RichText(string Text);
