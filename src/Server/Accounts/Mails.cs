using System.Text.RegularExpressions;
using Brinewake.Server.Scripts;
using Brinewake.Server.Traffic;
using MailKit.Net.Smtp;
using MimeKit;

namespace Brinewake.Server.Accounts;

/// <summary>Sends mails through a mail server. Without one they lie in a folder, where whoever runs this server can open them.</summary>
sealed partial class Mails(ServerSettings settings, IGrainFactory grains, ILogger<Mails> log)
{
    static readonly TimeSpan longestWait = TimeSpan.FromSeconds(10);

    /// <summary>To be called before each mail, so that nobody floods an address, or writes to all the world.</summary>
    /// <param name="from">From where somebody causes the mail.</param>
    public async Task Take(string to, string from)
    {
        if (!await grains.GetGrain<IGuesses>($"mails to {to}").Take(settings.MailsEachHour)
            || !await grains.GetGrain<IGuesses>($"mails from {AddressBlock.Of(from)}").Take(settings.MailsFromAddress))
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.TooManyCalls, "There are mails enough. Look among the unwanted ones.");
    }

    /// <param name="replyTo">Who hears back when somebody answers it.</param>
    public async Task Send(string to, string subject, string text, string? replyTo = null)
    {
        try
        {
            using var mail = new MimeMessage
            {
                From = { MailboxAddress.Parse(settings.MailFrom) }, To = { new MailboxAddress("", to) }, Subject = subject,
                Body = new TextPart { Text = text },
            };
            if (replyTo is not null)
                mail.ReplyTo.Add(new MailboxAddress("", replyTo));
            if (settings.MailServer is { } server)
                await Send(mail, new Uri(server));
            else
                await Lay(mail);
        }
        catch (Exception exception)
        {
            log.LogError("A mail could not be sent: {Reason}", Explain(exception));
            throw new Refusal(StatusCodes.Status500InternalServerError, Reason.Failed, "The mail could not be sent. Try again later.");
        }
    }

    /// <summary>In one line. Mail servers repeat the address that they refuse, and a log is no place for it.</summary>
    static string Explain(Exception exception) => exception is OperationCanceledException ? "The mail server does not answer."
        : Address().Replace(exception.GetBaseException().Message.ReplaceLineEndings(" "), "(address)");

    /// <summary>Certificates are checked; only smtp:// without s may go unencrypted, where the mail server knows no better.</summary>
    static async Task Send(MimeMessage mail, Uri server)
    {
        using var ending = new CancellationTokenSource(longestWait);
        using var client = new SmtpClient();
        await client.ConnectAsync(server, ending.Token);
        if (server.UserInfo.Split(':', 2) is [var name, var password])
            await client.AuthenticateAsync(Uri.UnescapeDataString(name), Uri.UnescapeDataString(password), ending.Token);
        await client.SendAsync(mail, ending.Token);
        await client.DisconnectAsync(quit: true, ending.Token);
    }

    /// <summary>Such a mail opens an account, so only the owner of the folder may look into it.</summary>
    async Task Lay(MimeMessage mail)
    {
        var folder = Path.Combine(settings.Folder, "Mails");
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        var file = Path.Combine(folder, $"{Guid.NewGuid():N}.eml");
        await mail.WriteToAsync(file);
        log.LogWarning("Without a mail server, a mail lies in {File}", file);
    }

    [GeneratedRegex(@"[^\s<]+@[^\s>]+")]
    private static partial Regex Address();
}
