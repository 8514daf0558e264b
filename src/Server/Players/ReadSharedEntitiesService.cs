using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Players;

sealed class ReadSharedEntitiesService(IDbContextFactory<ServerDatabase> databases)
    : Service<ReadSharedEntities, SharedEntities>(ReadSharedEntities.Name)
{
    protected override async Task<SharedEntities> Run(Player player, ReadSharedEntities request)
    {
        await using var database = await databases.CreateDbContextAsync();
        var documents = await database.Documents.AsNoTracking()
            .Where(row => row.Player == request.ProfileId && row.IsShared).OrderBy(static row => row.Type).ToListAsync();
        return new SharedEntities([.. documents.Select(static row => new Entity(row.Type) { Data = new Document(row.Text) })]);
    }
}
