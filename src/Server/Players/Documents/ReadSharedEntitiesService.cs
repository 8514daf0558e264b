using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

/// <summary>Whom the other one has blocked finds as much as of somebody who was never there.</summary>
sealed class ReadSharedEntitiesService(DocumentReader documents, BlockLists blocks) : Service<ReadSharedEntities, SharedEntities>
{
    protected override async Task<SharedEntities> Run(Player player, ReadSharedEntities request)
    {
        var isHidden = (await blocks.FindWhoBlocks(player.Id, request.ProfileId)).Length > 0;
        var rows = isHidden ? [] : await documents.Read(player, row => row.Player == request.ProfileId && row.IsShared);
        return new([.. rows.Select(static row => new Entity(row.Type) { Data = new Document(row.Text) })]);
    }
}
