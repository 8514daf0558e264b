/*
 * Reads the text of a ChannelPost notice as a Hearing and hands it to the ears with the line it
 * came on; a FormatException ends in a finished task.
 */
using Brinewake.Server.Link;

namespace Brinewake.Server.Topics;

sealed class HearingReceiver(Ears ears) : Receiver(NoticeKind.ChannelPost)
{
    public override Task Receive(OpenLine line, string text)
    {
        try
        {
            return ears.Take(line, Forms.Read<Hearing>(text));
        }
        catch (FormatException)
        {
            return Task.CompletedTask; // no game says that
        }
    }
}
