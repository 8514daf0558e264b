using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class WriteEntityService() : Service<WriteEntity, Done>(WriteEntity.Name)
{
    /// <summary>What the game alone decides. All other documents are written by scripts, which know what can be true.</summary>
    static readonly string[] ofTheGame = ["PrivatePlayerData", "OpponentsMatchData", "PaintJobData"];

    protected override async Task<Done> Run(Player player, WriteEntity request)
    {
        if (!ofTheGame.Contains(request.EntityType))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.DamagedRequest, "The game does not write such a document.");
        if (request.Data.Text is not ['{', ..])
            throw new FormatException("A document is a JSON object.");
        await player.WriteDocument(request.EntityType, request.Data.Text);
        return new Done();
    }
}
