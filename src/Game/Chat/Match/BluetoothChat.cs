namespace Quarvel.Corvane.Chat;

/// <summary>Over the radio each message travels as its record.</summary>
public sealed class BluetoothChat(Networker transport) : ChatClient(transport);
