namespace Quarvel.Corvane.Chat;

/// <summary>In the room of an online match, where players come and go. What happens outside of the match can be heard meanwhile.</summary>
public sealed class OnlineChat(Networker transport) : ChatClient(transport)
{
    public override bool ShouldShowChatMessage => Transport.OpponentIsConnected;

    protected override void Created()
    {
        base.Created();
        Transport.OpponentArrived += OnOpponentArrived;
    }

    protected override void Destroyed()
    {
        Transport.OpponentArrived -= OnOpponentArrived;
        base.Destroyed();
    }

    protected override bool Reaches(ChatMessage message) => !ChatIsFakeChat;

    void OnOpponentArrived(bool isBack)
    {
        if (isBack)
            RestoreMute();
        else
            BeginAnew();
        GlobalChatManager.Instance.Connect(null);
    }
}
