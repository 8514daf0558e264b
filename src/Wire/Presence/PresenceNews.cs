namespace Brinewake.Wire;

/// <summary>Whether a player is there, and what he does, such as {"onlineStatus": 2}.</summary>
public sealed record PresenceNews(Sender From, bool Online, Document? Activity);
