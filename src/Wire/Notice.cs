namespace Brinewake.Wire;

/// <summary>What a server tells unasked. The text is JSON in the shape that the game's handler for this kind reads.</summary>
public readonly record struct Notice(NoticeKind Kind, string Text);
