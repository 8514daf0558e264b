namespace Quarvel.Corvane;

/// <summary>The channel for all and that of a language, which the player hears from now on, and what waits for him alone.</summary>
/// <param name="All">None when only the inbox was asked for; so is the next.</param>
/// <param name="Posts">The last of both, those for all first.</param>
public sealed record GlobalChannels(string? All, string? OfLanguage, IReadOnlyList<ChannelPost> Posts, IReadOnlyList<PrivateMessage> Inbox);
