using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class RemoveAttributesService() : Service<RemoveAttributes, Done>
{
    protected override Task<Done> Run(Player player, RemoveAttributes request)
    {
        // Without the mark of his name he would get a token with each new one; the other one is there because nobody wants to hear him.
        foreach (var name in request.Attributes.Except([PlayerRecord.OwnNameMark, PlayerRecord.SoliloquyMark]))
            player.Record.Attributes.Remove(name);
        return Task.FromResult(new Done());
    }
}
