/*
 * Tests how a player gets a new password by mail, from the ResetPassword call over the link in the
 * mail to the page behind it. MakeIda attaches the address, Mails reads the links and plays the
 * browser, and Ida makes the sign-in with a given password. Two tests send through a
 * PlayedMailServer instead, to see what happens when sending fails or an address is refused.
 */
namespace Brinewake.Server.Tests;

public sealed class PasswordTests : ServerTest
{
    const string Old = "a wide sea";
    const string New = "a deep sea";
    /// <summary>
    /// Made at first use, because it needs the folder from the server's settings, and then kept for
    /// the whole test.
    /// </summary>
    Mailbox Mails => field ??= new Mailbox(Get<ServerSettings>().Folder);

    [Fact]
    public async Task A_mail_leads_to_a_new_password_once()
    {
        await MakeIda();
        // Signs in with the old password before the reset. Further down this session must have
        // ended with that password.
        var thief = NewLine();
        Assert.True((await thief.SignIn(Ida(Old))).IsGood);
        // Twelve wrong passwords must hinder neither the reset nor the sign-in with the new
        // password.
        foreach (var _ in Enumerable.Range(0, 12))
            await NewLine().SignIn(Ida("forgotten"));

        Assert.Equal(Reason.UnknownEmail, (await NewLine().Call(new ResetPassword("bo@example.org"))).Reason);
        // The address was attached in small letters, so it is found whatever its case.
        Assert.True((await NewLine().Call(new ResetPassword("Ida@Example.org"))).IsGood);
        var page = await Mails.ReadLink();
        Assert.Contains("Choose a new password", await Mails.Open(page), StringComparison.Ordinal);
        // Refused attempts do not use up the link. It ends only with the password that is set, as
        // the last line shows.
        Assert.Contains("passwords differ", await Mails.ChoosePassword(page, New, Old), StringComparison.Ordinal);
        Assert.Contains("6 to 100", await Mails.ChoosePassword(page, "short", "short"), StringComparison.Ordinal);
        Assert.Contains("is set", await Mails.ChoosePassword(page, New, New), StringComparison.Ordinal);

        Assert.True((await NewLine().SignIn(Ida(New))).IsGood);
        Assert.Equal(Reason.WrongPassword, (await NewLine().SignIn(Ida(Old))).Reason);
        Assert.Equal(Reason.NoSession, (await thief.Call(new Heartbeat())).Reason);
        Assert.Contains("no longer works", await Mails.ChoosePassword(page, Old, Old), StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_link_ends_after_an_hour_and_with_its_address()
    {
        var line = await MakeIda();
        await line.Call(new ResetPassword("ida@example.org"));
        var page = await Mails.ReadLink();
        Clock.Move(TimeSpan.FromMinutes(59));
        Assert.Contains("Choose", await Mails.Open(page), StringComparison.Ordinal);
        // 59 and 1 make exactly 60 minutes, and at the full hour the link has already ended.
        Clock.Move(TimeSpan.FromMinutes(1));
        Assert.Contains("no longer works", await Mails.Open(page), StringComparison.Ordinal);

        // The language given with the call also decides that of the page and of its refusal.
        await line.Call(new ResetPassword("ida@example.org", "de"));
        page = await Mails.ReadLink();
        Assert.Contains("Wähle", await Mails.Open(page), StringComparison.Ordinal);
        // The link is still fresh here. It ends because the address it was sent to no longer
        // belongs to the account.
        await line.Call(new DetachIdentity(IdentityKind.Email, "ida@example.org"));
        await line.Call(new AttachIdentity(IdentityKind.Email, "ida@example.net") { Token = Old });
        Assert.Contains("gilt nicht mehr", await Mails.ChoosePassword(page, New, New), StringComparison.Ordinal);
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
        // The played server is disposed, so nobody answers at the address that is still set.
        Assert.Equal(Reason.Failed, (await NewLine().Call(new ResetPassword("ida@example.org"))).Reason);
        // Two resets were asked for above. These are the third and fourth, and the fifth is
        // refused, though each comes over a new line.
        for (var mails = 3; mails < 5; mails++)
            await NewLine().Call(new ResetPassword("ida@example.org"));
        Assert.Equal(Reason.TooManyCalls, (await NewLine().Call(new ResetPassword("ida@example.org"))).Reason);
    }

    [Fact]
    public async Task An_address_that_a_mail_server_refuses_stays_out_of_the_log()
    {
        using var post = new PlayedMailServer { Refuses = true };
        await using var servers = await ServerGroup.Start(1, "--MailServer", post.Address);
        await using var line = new TestLine(servers.Addresses[0]);
        await line.Arrive();
        // The played server repeats the address in its refusal, and the log must show a
        // placeholder there. With its ü the domain also has a second spelling in ASCII, which must
        // not appear either.
        Assert.Equal(Reason.Failed, (await line.Call(new AttachIdentity(IdentityKind.Email, "ida@bücher.example") { Token = Old })).Reason);
        await line.Until(() => servers.Log.Length > 1, static () => "Nothing of it stands in the log.");
        Assert.EndsWith(" A mail could not be sent: <(address)>: Unknown", servers.Log[1], StringComparison.Ordinal);
    }

    async Task<TestLine> MakeIda()
    {
        var line = await SignIn();
        Assert.True((await line.Call(new AttachIdentity(IdentityKind.Email, "ida@example.org") { Token = Old })).IsGood);
        // Attaching sends a mail too. Its link is read here, so that the next ReadLink in a test
        // gives that of the reset.
        await Mails.ReadLink();
        return line;
    }

    static SignIn Ida(string password) => new(IdentityKind.Email, "ida@example.org") { Token = password };
}
