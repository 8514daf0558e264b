using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

/// <summary>Gives a device all that is kept of its player: each document under its name, and how he stands.</summary>
sealed class GetAllPlayerData(DocumentReader documents)
    : NamedScript<GetAllPlayerData.Request, Dictionary<string, GetAllPlayerData.Entry>>("GetAllPlayerData")
{
    public sealed record Request(string? GameVersion = null);

    /// <summary>A document, or the player's state.</summary>
    public sealed record Entry
    {
        public Document? Data { get; init; }
        public string? PlayerName { get; init; }
        public Dictionary<string, long>? Statistics { get; init; }
    }

    protected override async Task<Dictionary<string, Entry>> Run(Player player, Request request)
    {
        var all = (await documents.Read(player, row => row.Player == player.Id)).ToDictionary(static row => row.Type, static row => new Entry { Data = new Document(row.Text) });
        all["PlayerState"] = new Entry { PlayerName = player.Record.Name, Statistics = player.Record.Statistics };
        return all;
    }
}
