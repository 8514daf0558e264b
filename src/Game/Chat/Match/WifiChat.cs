namespace Quarvel.Corvane.Chat;

/// <summary>In the local network a message is only its kind and its text.</summary>
public sealed class WifiChat(Networker transport) : ChatClient(transport)
{
    protected override Record Write(ChatMessage message) =>
        new() { ["type"] = (long)message.ChatMessageType, ["data"] = message.Message, ["id"] = ClientId };

    protected override ChatMessage Read(Record content) => new()
    {
        ChatMessageType = (ChatMessageType)QVHelper.SafeIntCast(content.GetValueOrDefault("type")),
        Message = QVHelper.SafeStringCast(content.GetValueOrDefault("data")),
    };
}
