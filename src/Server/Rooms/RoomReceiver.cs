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
            if (!RoomChecks.IsContent(message.Content) || message.Code is < 0 or > byte.MaxValue) // as a byte it would be another event here
                return Task.CompletedTask;
            if (message.Code == (int)RoomServiceEvent.SendChatMessage && line.Voice != Voice.Free)
                message = message with { Code = (int)RoomServiceEvent.Nothing, Content = null }; // its number must arrive, or nothing after it would
            if (line.Room is not IRoom room || room.GetPrimaryKeyString() != message.Room)
                line.Room = room = grains.Find(message.Room);
            return room.Say(line.Player, line.End, message);
        }
        catch (FormatException)
        {
            return Task.CompletedTask;
        }
    }
}
