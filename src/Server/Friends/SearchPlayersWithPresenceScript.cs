/*
 * Searches players by a part of their name and answers with portraits and presence, like
 * SearchPlayersService, but the caller can't choose how many: PlayerSearch's own default of ten
 * holds.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Friends;

sealed class SearchPlayersWithPresenceScript(PlayerSearch search, Lookout lookout, SelfPortraits portraits)
    : Script<SearchPlayersWithPresence, SearchPlayersWithPresence.Answer>
{
    protected override async Task<SearchPlayersWithPresence.Answer> Run(Player player, SearchPlayersWithPresence request)
    {
        var found = await search.Find(player, request.SubstringName);
        var states = await lookout.Show(player.Id, found);
        return new SearchPlayersWithPresence.Answer(await portraits.Show(player, found, states), Lookout.Tell(found, states));
    }
}
