using Brinewake.Server.Content;
using Brinewake.Server.Players;

namespace Brinewake.Server.Rooms;

/// <summary>Players who meet only each other when they look for strangers: banned.json names their profile ids.</summary>
static class BannedPlayers
{
    public static bool IsBanned(this ContentFiles content, string player) => content.Read<HashSet<string>>("banned").Contains(player);

    /// <summary>Where he seeks, whatever his game says. Who has no honor is in no better company.</summary>
    public static string FindLobby(this ContentFiles content, Player player, string asked)
    {
        var isApart = content.IsBanned(player.Id)
            || player.Record.Statistics.GetValueOrDefault(PlayerRecord.Honor) == (long)HonorState.MostDishonorable;
        return isApart && !asked.EndsWith(SeekRoom.Banned, StringComparison.Ordinal) ? asked + SeekRoom.Banned : asked;
    }
}
