namespace Brinewake.Wire;

/// <summary>A notice of something that a game goes on hearing. The line hands on each order once, and rising; the game reads "data".
/// Without that it only says from where on the line hears the topic.</summary>
public sealed record TopicNotice(string Topic, long Order, Document? Data = null);
