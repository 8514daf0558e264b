/*
 * Searches players by a part of their name and answers with portraits and presence, both built
 * from the same ids and states. PlayerSearch keeps the number asked for between 1 and 10.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Friends;

sealed class SearchPlayersService(PlayerSearch search, Lookout lookout, SelfPortraits portraits) : Service<SearchPlayers, SearchPlayers.Answer>
{
    protected override async Task<SearchPlayers.Answer> Run(Player player, SearchPlayers request)
    {
        var found = await search.Find(player, request.SearchText, request.MaxResults ?? PlayerSearch.Most);
        var states = await lookout.Show(player.Id, found);
        return new SearchPlayers.Answer(await portraits.Show(player, found, states), Lookout.Tell(found, states));
    }
}
