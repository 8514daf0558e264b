using Brinewake.Server.Players;
using Microsoft.AspNetCore.SignalR;

namespace Brinewake.Server.Link;

/// <summary>The open line of one game. What it does is called like everything else; here only notices come down.</summary>
sealed class LineHub(Links links, TimeProvider time) : Hub
{
    public override Task OnConnectedAsync()
    {
        _ = links.Await(Context.ConnectionId, Context.Abort, Context.ConnectionAborted);
        return Task.CompletedTask;
    }

    /// <summary>Says whose line this is; false when the session has ended.</summary>
    public async Task<bool> Open(string session) =>
        SessionToken.Read(session) is { } token && await links.Open(
            new OpenLine(new LineEnd(links.Reference, Context.ConnectionId), Clients.Caller, token, Context.Abort, Context.ConnectionAborted, time));

    public Task Send(int kind, string text) => links.Receive(Context.ConnectionId, (NoticeKind)kind, text);

    public override Task OnDisconnectedAsync(Exception? exception) => links.Close(Context.ConnectionId);
}
