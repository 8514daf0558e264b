using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;

namespace Brinewake.Server.Players;

/// <summary>Whom the other one has blocked finds as much as of somebody who was never there.</summary>
sealed class ReadSharedEntitiesService(DocumentReader documents, PlayerRecords records, BlockLists blocks)
    : Service<ReadSharedEntities, SharedEntities>
{
    protected override async Task<SharedEntities> Run(Player player, ReadSharedEntities request)
    {
        var isHidden = (await blocks.FindWhoBlocks(player.Id, request.ProfileId)).Length > 0;
        var rows = isHidden ? [] : await documents.Read(player, row => row.Player == request.ProfileId && row.IsShared);
        var merits = rows.Count > 0 ? (await records.Find(request.ProfileId))?.Merits : null;
        return new([.. rows.Select(row => new Entity(row.Type) { Data = Correct(row, merits) })]);
    }

    /// <summary>What the player has earned his game does not decide.</summary>
    static Document Correct(StoredDocument row, Merits? merits)
    {
        if (merits is null || !Json.TryReadRecord(row.Text, out var shown) || shown.GetValueOrDefault("profile_pub") is not Record profile)
            return new Document(row.Text);
        merits.CorrectProfile(profile);
        return Document.Of(shown);
    }
}
