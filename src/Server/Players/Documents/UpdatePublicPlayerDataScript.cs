using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

sealed class UpdatePublicPlayerDataScript : Script<UpdatePublicPlayerData, UpdatePublicPlayerData.Answer>
{
    protected override async Task<UpdatePublicPlayerData.Answer> Run(Player player, UpdatePublicPlayerData request)
    {
        await player.ChangeData("PublicPlayerData", request.PlayerData, request.DataVersion, isShared: true);
        return Tell(player);
    }

    internal override string Repeat(Player player) => Forms.Write(Tell(player));

    static UpdatePublicPlayerData.Answer Tell(Player player) => new(player.Record.Statistics, Balance.OfAll(player.Record));
}
