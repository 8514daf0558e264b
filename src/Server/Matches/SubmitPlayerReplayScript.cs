using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Keeps the last match of a player that somebody wants to look at, as it came.</summary>
sealed class SubmitPlayerReplayScript : Script<SubmitPlayerReplay, Done>
{
    protected override async Task<Done> Run(Player player, SubmitPlayerReplay request)
    {
        await player.WriteDocument("PlayerReplay", request.ReplayData.Text);
        return new Done();
    }
}
