/*
 * Plays an SMTP server on this machine for tests, with just enough of the protocol to take mails.
 * The constructor starts Listen in the background, which serves one guest after another and adds
 * each line it hears to Received, until Dispose stops the listener.
 */
using System.Net;
using System.Net.Sockets;

namespace Brinewake.Server.Tests;

/// <summary>Takes one mail after the other and keeps what it heard.</summary>
sealed class PlayedMailServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public PlayedMailServer()
    {
        // Must come before Address is read, because port 0 becomes a real number only here.
        listener.Start();
        _ = Listen();
    }

    public string Address => $"smtp://{listener.LocalEndpoint}";
    public string Received { get; private set; } = "";

    /// <summary>Whether it knows nobody, and says whom not.</summary>
    public bool Refuses { get; init; }

    public void Dispose() => listener.Dispose();

    async Task Listen()
    {
        while (true)
        {
            using var guest = await listener.AcceptTcpClientAsync();
            using var reader = new StreamReader(guest.GetStream());
            await using var writer = new StreamWriter(guest.GetStream()) { AutoFlush = true, NewLine = "\r\n" };
            await writer.WriteLineAsync("220 Ahoy");
            var isMail = false;
            while (await reader.ReadLineAsync() is { } line)
            {
                Received += line + "\n";
                // After DATA the lines of the mail get no answer until a single ".", which ends
                // the mail and is answered with 250.
                if (isMail && line != ".")
                    continue;
                isMail = line == "DATA";
                // When refusing, "RCPT TO:<a@b>" is answered with "550 <a@b>: Unknown", so the
                // address comes back to the sender.
                await writer.WriteLineAsync(line switch
                {
                    "DATA" => "354 Go on",
                    "QUIT" => "221 Farewell",
                    ['R', 'C', 'P', 'T', ..] when Refuses => $"550 {line["RCPT TO:".Length..]}: Unknown",
                    _ => "250 Good",
                });
            }
        }
    }
}
