using Brinewake.Server.Link;
using Brinewake.Server.Presence;

namespace Brinewake.Server.Listening;

sealed class HearingReceiver(Ears ears, IGrainFactory grains) : Receiver(NoticeKind.ChannelPost)
{
    public override Task Closed(string player) => grains.GetGrain<IPresence>(player).Leave();

    /// <summary>Who says what he hears is there.</summary>
    public override async Task Receive(OpenLine line, string text)
    {
        try
        {
            await grains.GetGrain<IPresence>(line.Player).BeHere();
            ears.Take(line, Forms.Read<Hearing>(text));
        }
        catch (FormatException)
        {
            // No game says that.
        }
    }
}
