using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

/// <summary>Stores what others may see of the player.</summary>
sealed class UpdatePublicPlayerData() : NamedScript<UpdatePublicPlayerData.Request, UpdatePublicPlayerData.Answer>("UpdatePublicPlayerData")
{
    public sealed record Request(Document PlayerData, long? DataVersion = null);
    public sealed record Answer(Dictionary<string, long> Statistics, Dictionary<string, Balance> CurrencyMap);

    protected override async Task<Answer> Run(Player player, Request request)
    {
        await player.ChangeData("PublicPlayerData", request.PlayerData, request.DataVersion, isShared: true);
        return new Answer(player.Record.Statistics, Balance.OfAll(player.Record));
    }
}
