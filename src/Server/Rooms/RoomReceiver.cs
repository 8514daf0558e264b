using Brinewake.Server.Link;

namespace Brinewake.Server.Rooms;

/// <summary>Brings what a game says to its room. Nobody is told when it makes no sense.</summary>
sealed class RoomReceiver(IGrainFactory grains) : Receiver(NoticeKind.Room)
{
    public override Task Receive(OpenLine line, string text)
    {
        try
        {
            var message = Forms.Read<RoomMessage>(text);
            return RoomChecks.IsName(message.Room) && RoomChecks.IsContent(message.Content)
                ? grains.GetGrain<IRoom>(message.Room).Say(line.Player, line.End, text)
                : Task.CompletedTask;
        }
        catch (FormatException)
        {
            return Task.CompletedTask;
        }
    }
}
