/*
 * Ends an account at the player's own request. His scores are left first, then the prepared
 * removals and the row that marks the account as ended are handed to the player's commit, and only
 * then is he ended.
 */
using Brinewake.Server.Accounts;
using Brinewake.Server.Boards;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Forgetting;

/// <summary>Removes all that is known of the player but his id.</summary>
sealed class DeleteAccountScript(Farewell farewell, ScoreBook scores) : Script<DeleteAccount, Done>
{
    protected override async Task<Done> Run(Player player, DeleteAccount request)
    {
        await scores.Leave(player);
        player.Also(await farewell.Prepare(player.Id));
        player.Also(database => database.EndedAccounts.Add(new EndedAccount { Player = player.Id }));
        player.End();
        return new Done();
    }
}
