namespace Brinewake.Gallery;

/// <summary>An opponent who is there and never says a word.</summary>
sealed class SilentNetworker : Networker
{
    /// <summary>Lets the player meet him. One could talk to him.</summary>
    public static void Meet()
    {
        var transport = new SilentNetworker();
        CorvaneNetworkManager.SetNetworker(transport);
        transport.Owner.Add<ChatClient>(new OnlineChat(transport));
    }

    public override NetworkerType NetworkerType => NetworkerType.Online;
    public override bool OpponentIsConnected => true;
    protected override void Send(MatchMessage message, object? content) { }
}
