namespace Brinewake.Server.Players;

/// <summary>Where a player's open line ends. What is sent there when it has closed is lost.</summary>
[GenerateSerializer, Immutable]
public sealed record LineEnd(ILink Process, string Connection)
{
    public Task Send(int kind, string text) => Process.Send(Connection, kind, text);
}
