using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Matches;

/// <summary>Keeps the last match of a player that somebody wants to look at, as it came.</summary>
sealed class SubmitPlayerReplay() : NamedScript<SubmitPlayerReplay.Request, Done>("SubmitPlayerReplay")
{
    public sealed record Request(Document ReplayData);

    protected override async Task<Done> Run(Player player, Request request)
    {
        await player.WriteDocument("PlayerReplay", request.ReplayData.Text);
        return new Done();
    }
}
