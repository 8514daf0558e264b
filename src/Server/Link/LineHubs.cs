using Microsoft.AspNetCore.SignalR;

namespace Brinewake.Server.Link;

/// <summary>Makes a hub for each message, as they all want it, without asking the container for its parts each time.</summary>
sealed class LineHubs(Links links, TimeProvider time) : IHubActivator<LineHub>
{
    public LineHub Create() => new(links, time);
    public void Release(LineHub hub) => hub.Dispose();
}
