using System.Text.RegularExpressions;
using MimeKit;

namespace Brinewake.Server.Tests;

/// <summary>Reads the mails of a server that has nobody to send them, and follows their links.</summary>
sealed partial class Mailbox(string serverFolder)
{
    readonly HttpClient browser = new();
    static CancellationToken Stop => TestContext.Current.CancellationToken;

    readonly string folder = Path.Combine(serverFolder, "Mails");

    /// <summary>The only mail that lies there, which goes.</summary>
    public async Task<MimeMessage> ReadWhole()
    {
        var mail = await MimeMessage.LoadAsync(Assert.Single(Directory.GetFiles(folder)), Stop);
        Clear();
        return mail;
    }

    public async Task<string> Read() => (await ReadWhole()).TextBody!;

    public async Task<string> ReadLink() => FindLinks(await Read())[0];

    public static string[] FindLinks(string mail) => [.. Link().Matches(mail).Select(static link => link.Value)];

    public void Clear()
    {
        foreach (var file in Directory.GetFiles(folder))
            File.Delete(file);
    }

    public async Task<string> Open(string page) => await (await browser.GetAsync(page, Stop)).Content.ReadAsStringAsync(Stop);

    public async Task<string> Send(string page, params KeyValuePair<string, string>[] fields)
    {
        using var form = new FormUrlEncodedContent(fields);
        return await (await browser.PostAsync(page, form, Stop)).Content.ReadAsStringAsync(Stop);
    }

    public Task<string> ChoosePassword(string page, string password, string? again = null) =>
        Send(page, new("password", password), new("again", again ?? password));

    [GeneratedRegex(@"http://\S+")]
    private static partial Regex Link();
}
