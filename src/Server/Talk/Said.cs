using Brinewake.Server.Topics;

namespace Brinewake.Server.Talk;

/// <summary>What somebody has said, and when, in unix milliseconds. Without an audience it is for all.</summary>
public sealed record Said(long Order, string Id, string? Player, long At, string Text, Audience? Audience = null);
