using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brinewake.Engine.Testing;

/// <summary>
/// A web server on a free port that answers each path with its content. None never comes; a path that it does not know is not found.
/// </summary>
public sealed class WebServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource end = new();
    readonly Dictionary<string, byte[]?> contents;

    public WebServer(Dictionary<string, byte[]?> contents)
    {
        this.contents = contents;
        listener.Start();
        _ = Serve();
    }

    /// <summary>How long it rests ten times while it sends a content.</summary>
    public TimeSpan Rest { get; init; }

    /// <summary>What was asked last, with all that stands behind the path.</summary>
    public string? Asked { get; private set; }

    public string Address => $"http://{listener.LocalEndpoint}/";

    public void Dispose()
    {
        end.Cancel();
        listener.Dispose();
    }

    async Task Serve()
    {
        while (true)
            _ = Answer(await listener.AcceptTcpClientAsync(end.Token));
    }

    async Task Answer(TcpClient caller)
    {
        using var connection = caller;
        using var reader = new StreamReader(caller.GetStream());
        Asked = (await reader.ReadLineAsync(end.Token))!.Split(' ')[1].TrimStart('/');
        var path = Asked.Split('?')[0];
        while (await reader.ReadLineAsync(end.Token) is { Length: > 0 })
        {
        }
        var isKnown = contents.TryGetValue(path, out var content);
        if (isKnown && content is null)
            await Task.Delay(Timeout.Infinite, end.Token);
        content ??= [];
        var head = string.Create(
            CultureInfo.InvariantCulture, $"HTTP/1.1 {(isKnown ? 200 : 404)} .\r\nContent-Length: {content.Length}\r\nConnection: close\r\n\r\n");
        await caller.GetStream().WriteAsync(Encoding.ASCII.GetBytes(head), end.Token);
        foreach (var part in Rest > TimeSpan.Zero ? content.Chunk((content.Length / 10) + 1) : [content])
        {
            await Task.Delay(Rest, end.Token);
            await caller.GetStream().WriteAsync(part, end.Token);
        }
    }
}
