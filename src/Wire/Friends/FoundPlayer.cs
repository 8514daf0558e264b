namespace Brinewake.Wire;

/// <summary>Somebody whose name was looked for.</summary>
/// <param name="SummaryFriendData">How he has described himself last, with "lastOnline" in ticks of UTC.</param>
public sealed record FoundPlayer(string ProfileId, string ProfileName, string? PictureUrl, Document? SummaryFriendData);
