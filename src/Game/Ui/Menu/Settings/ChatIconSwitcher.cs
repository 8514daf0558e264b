namespace Quarvel.Corvane.Interface;

/// <summary>Shows by a sign how much the player wants to hear of others.</summary>
public sealed class ChatIconSwitcher : Component
{
    public required Picture Image { get; init; }

    public void SetIcon(ChatType type) => Image.Image = Icons.Get(SignOf(type), Look.IconSize);

    public static Icon SignOf(ChatType type) => type switch
    {
        ChatType.NoChat => Icon.ChatOff,
        ChatType.PredefinedOnly => Icon.ChatReady,
        _ => Icon.Chat,
    };
}
