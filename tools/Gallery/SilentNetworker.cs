namespace Brinewake.Gallery;

/// <summary>An opponent who is there and never says a word.</summary>
sealed class SilentNetworker : Networker
{
    public override NetworkerType NetworkerType => NetworkerType.Online;
    public override bool OpponentIsConnected => true;
    protected override void Send(MatchMessage message, object? content) { }
}
