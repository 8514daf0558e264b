/*
 * Answers with the player's friends, how they look and what they are doing, and has his line hear
 * each of them. The states come in the order of the ids, which the pairing by position relies on.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Friends;

/// <summary>From here on the line hears them all, also those who were added on another device.</summary>
sealed class GetFriendslistScript(FriendLists friends, Lookout lookout, SelfPortraits portraits)
    : Script<GetFriendslist, GetFriendslist.Answer>
{
    protected override async Task<GetFriendslist.Answer> Run(Player player, GetFriendslist request)
    {
        var players = await friends.Find(player.Id);
        var states = await lookout.Show(player.Id, players);
        foreach (var (friend, state) in players.Zip(states))
            player.Hear(TopicName.OfPresence(friend), state.Order);
        // Portraits leave out somebody whose account has just ended, while the presence entries
        // cover all ids, so the two lists may differ in length.
        var shown = await portraits.Show(player, players, states);
        return new GetFriendslist.Answer(
            [.. shown.Select(static one => new GetFriendslist.Friend(one.ProfileId, one.ProfileName, one.PictureUrl, one.SummaryFriendData))],
            Lookout.Tell(players, states));
    }
}
