/*
 * Lists the tournaments offered at the player's present time in two groups: first those without an
 * "expires" entry, then those with one.
 */
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Tournaments;

sealed class GetPublicEliminationMatchesScript(ContentFiles content) : Script<GetPublicEliminationMatches, GetPublicEliminationMatches.Answer>
{
    protected override Task<GetPublicEliminationMatches.Answer> Run(Player player, GetPublicEliminationMatches request)
    {
        // Only the presence of the key counts, not its value. A group without tournaments becomes
        // an empty list.
        var passing = content.FindTournaments(player.Now).ToLookup(static setup => setup.ContainsKey("expires"));
        return Task.FromResult(new GetPublicEliminationMatches.Answer(new([.. passing[false]], [.. passing[true]])));
    }
}
