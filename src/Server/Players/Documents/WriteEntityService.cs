using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class WriteEntityService() : Service<WriteEntity, DataStored>
{
    /// <summary>What the game alone decides. All other documents are written by scripts, which know what can be true.</summary>
    static readonly string[] ofTheGame = ["PrivatePlayerData", "OpponentsMatchData", "PaintJobData"];

    protected override async Task<DataStored> Run(Player player, WriteEntity request)
    {
        if (!ofTheGame.Contains(request.EntityType))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.DamagedRequest, "The game does not write such a document.");
        return DataStored.As(await player.ChangeData(request.EntityType, request.Data, request.DataVersion));
    }
}
