namespace Quarvel.Corvane.Networking;

/// <summary>Goes along with the transport until the friend is there, and tells when it ends without him.</summary>
sealed class FriendWait(Networker transport, Action onInVain) : Component
{
    bool hasCome;

    protected override void Created() => transport.OpponentArrived += OnArrived;

    protected override void Destroyed()
    {
        transport.OpponentArrived -= OnArrived;
        if (!hasCome && !Host.Current.IsQuitting)
            onInVain();
    }

    void OnArrived(bool isBack) => hasCome = true;
}
