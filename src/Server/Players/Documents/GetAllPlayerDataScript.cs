using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

/// <summary>Gives a device all that is kept of its player: each document under its name, and how he stands.</summary>
sealed class GetAllPlayerDataScript(DocumentReader documents)
    : Script<GetAllPlayerData, Dictionary<string, GetAllPlayerData.Entry>>
{
    protected override async Task<Dictionary<string, GetAllPlayerData.Entry>> Run(Player player, GetAllPlayerData request)
    {
        var all = (await documents.Read(player, row => row.Player == player.Id))
            .ToDictionary(static row => row.Type, static row => new GetAllPlayerData.Entry { Data = new Document(row.Text) });
        all[GetAllPlayerData.State] = new GetAllPlayerData.Entry { PlayerName = player.Record.Name, Statistics = player.Record.Statistics };
        return all;
    }

    /// <summary>Each member is a document.</summary>
    internal override bool IsNumbered => false;
}
