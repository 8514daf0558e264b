using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class ReadSharedEntitiesService(DocumentReader documents)
    : Service<ReadSharedEntities, SharedEntities>
{
    protected override async Task<SharedEntities> Run(Player player, ReadSharedEntities request) =>
        new([.. (await documents.Read(player, row => row.Player == request.ProfileId && row.IsShared))
            .Select(static row => new Entity(row.Type) { Data = new Document(row.Text) })]);
}
