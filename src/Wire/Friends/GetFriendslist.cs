namespace Brinewake.Wire;

/// <summary>Asks for the player's friends, and how it stands with them now.</summary>
public sealed record GetFriendslist : ICall<GetFriendslist.Answer>
{
    public static string Name => "GetFriendslist";

    public sealed record Answer(Friend[] Friends, ListenToPresence.Entry[] Presence);

    /// <param name="SummaryFriendData">How he has described himself last, with "lastOnline" in ticks of UTC.</param>
    public sealed record Friend(string PlayerId, string Name, string? PictureUrl, Document? SummaryFriendData);
}
