using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class ReadEntityService() : Service<ReadEntity, Entity>(ReadEntity.Name)
{
    protected override async Task<Entity> Run(Player player, ReadEntity request) => new(request.EntityType)
    {
        Data = await player.ReadDocument(request.EntityType) is { } text ? new Document(text) : null,
    };
}
