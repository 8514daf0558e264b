namespace Brinewake.Server.Rooms;

/// <summary>What a message becomes on its way to a room in another process. Within this one it stays what it is.</summary>
[GenerateSerializer]
public readonly record struct TravellingMessage(string Text);

[RegisterConverter]
public sealed class TravellingMessageConverter : IConverter<RoomMessage, TravellingMessage>
{
    public RoomMessage ConvertFromSurrogate(in TravellingMessage surrogate) => Forms.Read<RoomMessage>(surrogate.Text);
    public TravellingMessage ConvertToSurrogate(in RoomMessage value) => new(Forms.Write(value));
}
