using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class RemoveAttributesService() : Service<RemoveAttributes, Done>(RemoveAttributes.Name)
{
    protected override Task<Done> Run(Player player, RemoveAttributes request)
    {
        foreach (var name in request.Attributes)
            player.Record.Attributes.Remove(name);
        return Task.FromResult(new Done());
    }
}
