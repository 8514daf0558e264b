using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Presence;

sealed class UpdateActivityService(IGrainFactory grains) : Service<UpdateActivity, Done>
{
    const int Longest = 1000;

    protected override async Task<Done> Run(Player player, UpdateActivity request)
    {
        if (request.Activity.Text is not ['{', ..] || request.Activity.Text.Length > Longest)
            throw new FormatException("An activity is a small JSON object.");
        await grains.GetGrain<IPresence>(player.Id).Do(request.Activity.Text);
        return new Done();
    }
}
