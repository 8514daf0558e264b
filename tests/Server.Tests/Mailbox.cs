using System.Text.RegularExpressions;
using MimeKit;

namespace Brinewake.Server.Tests;

/// <summary>Reads the mails of a server that has nobody to send them, and follows their links.</summary>
sealed partial class Mailbox(ServerSettings settings)
{
    readonly HttpClient browser = new();
    static CancellationToken Stop => TestContext.Current.CancellationToken;

    /// <summary>The link in the only mail that lies there, which goes.</summary>
    public async Task<string> ReadLink()
    {
        var file = Assert.Single(Directory.GetFiles(Path.Combine(settings.Folder, "Mails")));
        var mail = await MimeMessage.LoadAsync(file, Stop);
        File.Delete(file);
        return Link().Match(mail.TextBody!).Value;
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
