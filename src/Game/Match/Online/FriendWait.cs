namespace Quarvel.Corvane.Networking;

/// <summary>Goes along with the transport until the friend is there, and tells once when he can't come any more.</summary>
sealed class FriendWait(Networker transport, Action onInVain) : Component
{
    bool isOver;

    protected override void Created()
    {
        transport.OpponentArrived += OnArrived;
        transport.ConnectingFailed += End;
    }

    protected override void Destroyed()
    {
        transport.OpponentArrived -= OnArrived;
        transport.ConnectingFailed -= End;
        if (!Host.Current.IsQuitting)
            End();
    }

    /// <summary>Who finds back into a match waits until he has it.</summary>
    void OnArrived(bool isBack) => isOver |= !isBack;

    void End()
    {
        if (isOver)
            return;
        isOver = true;
        onInVain();
    }
}
