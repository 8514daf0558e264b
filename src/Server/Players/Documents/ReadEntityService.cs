using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class ReadEntityService(DocumentReader documents) : Service<ReadEntity, Entity>
{
    protected override async Task<Entity> Run(Player player, ReadEntity request) => new(request.EntityType)
    {
        Data = await documents.Read(player, row => row.Player == player.Id && row.Type == request.EntityType) is [var row]
            ? new Document(row.Text) : null,
    };
}
