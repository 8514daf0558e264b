using System.Text.RegularExpressions;
using MimeKit;

namespace Brinewake.Server.Tests;

public sealed partial class PasswordTests : ServerTest
{
    const string Old = "a wide sea";
    const string New = "a deep sea";
    static CancellationToken Stop => TestContext.Current.CancellationToken;
    readonly HttpClient browser = new();

    [Fact]
    public async Task A_mail_leads_to_a_new_password_once()
    {
        await MakeIda();
        var thief = NewLine();
        Assert.True((await thief.SignIn(Ida(Old))).IsGood);
        foreach (var _ in Enumerable.Range(0, 12))
            await NewLine().SignIn(Ida("forgotten"));

        Assert.Equal(Reason.UnknownEmail, (await NewLine().Call(new ResetPassword("bo@example.org"))).Reason);
        Assert.True((await NewLine().Call(new ResetPassword("Ida@Example.org"))).IsGood);
        var page = await ReadMail();
        Assert.Contains("Choose a new password", await Open(page), StringComparison.Ordinal);
        Assert.Contains("two different", await Send(page, New, Old), StringComparison.Ordinal);
        Assert.Contains("6 to 100", await Send(page, "short", "short"), StringComparison.Ordinal);
        Assert.Contains("holds", await Send(page, New, New), StringComparison.Ordinal);

        Assert.True((await NewLine().SignIn(Ida(New))).IsGood);
        Assert.Equal(Reason.WrongPassword, (await NewLine().SignIn(Ida(Old))).Reason);
        Assert.Equal(Reason.NoSession, (await thief.Call(new Heartbeat())).Reason);
        Assert.Contains("no longer good", await Send(page, Old, Old), StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_link_ends_after_an_hour_and_with_its_address()
    {
        var line = await MakeIda();
        await line.Call(new ResetPassword("ida@example.org"));
        var page = await ReadMail();
        Clock.Move(TimeSpan.FromMinutes(59));
        Assert.Contains("Choose", await Open(page), StringComparison.Ordinal);
        Clock.Move(TimeSpan.FromMinutes(1));
        Assert.Contains("no longer good", await Open(page), StringComparison.Ordinal);

        await line.Call(new ResetPassword("ida@example.org", "de"));
        page = await ReadMail();
        Assert.Contains("Wähle", await Open(page), StringComparison.Ordinal);
        await line.Call(new DetachIdentity(IdentityKind.Email, "ida@example.org"));
        await line.Call(new AttachIdentity(IdentityKind.Email, "ida@example.net") { Token = Old });
        Assert.Contains("gilt nicht mehr", await Send(page, New, New), StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_mail_server_gets_the_mails_and_the_game_hears_when_it_fails()
    {
        await MakeIda();
        using (var post = new PlayedMailServer())
        {
            Get<ServerSettings>().MailServer = post.Address;
            Assert.True((await NewLine().Call(new ResetPassword("ida@example.org"))).IsGood);
            Assert.Contains("To: ida@example.org", post.Received, StringComparison.Ordinal);
        }
        Assert.Equal(Reason.Failed, (await NewLine().Call(new ResetPassword("ida@example.org"))).Reason);
        for (var mails = 2; mails < 5; mails++)
            await NewLine().Call(new ResetPassword("ida@example.org"));
        Assert.Equal(Reason.TooManyCalls, (await NewLine().Call(new ResetPassword("ida@example.org"))).Reason);
    }

    async Task<TestLine> MakeIda()
    {
        var line = await SignIn();
        Assert.True((await line.Call(new AttachIdentity(IdentityKind.Email, "ida@example.org") { Token = Old })).IsGood);
        return line;
    }

    /// <summary>The link in the only mail of the folder, which goes.</summary>
    async Task<string> ReadMail()
    {
        var file = Assert.Single(Directory.GetFiles(Path.Combine(Get<ServerSettings>().Folder, "Mails")));
        var mail = await MimeMessage.LoadAsync(file, Stop);
        File.Delete(file);
        return Link().Match(mail.TextBody!).Value;
    }

    async Task<string> Open(string page) => await (await browser.GetAsync(page, Stop)).Content.ReadAsStringAsync(Stop);

    async Task<string> Send(string page, string password, string again)
    {
        using var form = new FormUrlEncodedContent([new("password", password), new("again", again)]);
        return await (await browser.PostAsync(page, form, Stop)).Content.ReadAsStringAsync(Stop);
    }

    static SignIn Ida(string password) => new(IdentityKind.Email, "ida@example.org") { Token = password };

    [GeneratedRegex(@"http://\S+")]
    private static partial Regex Link();
}
