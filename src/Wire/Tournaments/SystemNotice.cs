namespace Brinewake.Wire;

/// <summary>The words of a private message that nobody sends but the server.</summary>
public sealed record SystemNotice(string Type, Record Data);
