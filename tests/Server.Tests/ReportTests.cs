namespace Brinewake.Server.Tests;

public sealed class ReportTests : ServerTest
{
    static readonly string den = ChannelName.Of("den");
    Mailbox mailbox = null!;

    protected override string[] MakeSettings(DirectoryInfo folder)
    {
        mailbox = new Mailbox(folder.FullName);
        return [];
    }

    [Fact]
    public async Task Whoever_shows_what_he_should_not_shows_no_more_pictures_until_he_may_again()
    {
        var (ida, bo) = (await SignIn(), await SignIn());
        var upload = new UploadFile("portraits/", "CustomPortrait_1", FileTests.Picture(64, 1));
        await bo.Call(upload);
        await bo.Call("CheckUploadedTexture", new { filename = upload.CloudFilename });
        var picture = Assert.Single(await List(bo)).DownloadUrl;
        Assert.True((await Wear(picture)).IsGood);
        await ida.Call(new ReportPlayer(bo.Line.ProfileId!, "Look at him!"));
        var mail = await mailbox.Read();
        Assert.Contains(picture, mail, StringComparison.Ordinal);
        var links = Mailbox.FindLinks(mail);

        await mailbox.Send(links.Single(static link => link.EndsWith("/plain", StringComparison.Ordinal)));
        using var http = new HttpClient();
        Assert.Equal(System.Net.HttpStatusCode.NotFound, (await http.GetAsync(new Uri(picture), TestContext.Current.CancellationToken)).StatusCode);
        foreach (var answer in new[] { await bo.Call(upload), await Wear("https://example.org/me.png") })
            Assert.Equal(Reason.DamagedRequest, answer.Reason);

        // Another account of his brings him none either.
        await Decorate(IdentityKind.Apple);
        await TakeIn(bo);
        await mailbox.Send(links.Single(static link => link.EndsWith("/pictures", StringComparison.Ordinal)));
        Assert.True((await bo.Call(upload)).IsGood);

        // Nor does the other account keep its own when it takes in this one.
        await mailbox.Send(links.Single(static link => link.EndsWith("/plain", StringComparison.Ordinal)));
        await TakeIn(await Decorate(IdentityKind.Google));

        async Task<TestLine> Decorate(IdentityKind kind)
        {
            var line = NewLine();
            await line.SignIn(new SignIn(kind, "bo") { Token = "proof of bo", Create = true });
            await line.Call(upload);
            await line.Call("CheckUploadedTexture", new { filename = upload.CloudFilename });
            Assert.True((await line.Call(new ChangePicture(Assert.Single(await List(line)).DownloadUrl))).IsGood);
            return line;
        }

        static async Task TakeIn(TestLine into)
        {
            var merged = (await into.Call(new MergeIdentity(IdentityKind.Apple, "bo") { Token = "proof of bo" })).Read<Welcome>();
            Assert.Null(merged.PictureUrl);
            Assert.Empty(await List(into));
        }

        Task<Answer> Wear(string address) => bo.Call(new ChangePicture(address));

        static async Task<IReadOnlyList<GetCustomPortraitUrls.Portrait>> List(TestLine line) =>
            [.. (await line.Call(new GetCustomPortraitUrls())).Read<GetCustomPortraitUrls.Answer>().FileList];
    }

    [Fact]
    public async Task One_link_in_a_mail_ends_what_somebody_complains_about()
    {
        var (ida, bo) = (await SignIn(), await SignIn());
        await ida.Call(new AttachIdentity(IdentityKind.Email, "ida@example.org") { Token = "a wide sea" });
        mailbox.Clear();
        await bo.Call(new ChangeName("<Bo>"));
        for (var number = 1; number <= 12; number++)
            await ida.Call(new PostToChannel(den, Listener.Write($"word {number}.")));
        await bo.Call(new PostToChannel(den, Listener.Write("You are a barnacle")));
        await ida.Call(new PostToChannel(den, Listener.Write("Now this")));
        var posts = await Read();
        var report = new ReportPlayer(bo.Line.ProfileId!, "He is rude.\nhttp://example.org/trap", den, posts[12].MsgId, "<Bo>: barnacle!");
        Assert.Equal(Reason.DamagedRequest, (await ida.Call(report with { MessageId = posts[11].MsgId })).Reason);
        Assert.True((await ida.Call(report with { PlayerId = $"{Guid.NewGuid()}" })).IsGood);
        Assert.True((await ida.Call(report)).IsGood);

        var message = await mailbox.ReadWhole();
        Assert.Equal("ida@example.org", message.ReplyTo.ToString());
        var mail = message.TextBody!;
        foreach (var told in new[] { "You are a barnacle", "word 3.", "> <Bo>: barnacle!", "> http://example.org/trap" })
            Assert.Contains(told, mail, StringComparison.Ordinal);
        foreach (var other in new[] { "word 2.", "Now this" })
            Assert.DoesNotContain(other, mail, StringComparison.Ordinal);
        var links = Mailbox.FindLinks(mail).Where(link => link.StartsWith(Address, StringComparison.Ordinal)).ToArray();
        Assert.Equal(6, links.Length);
        foreach (var link in links)
            Assert.Contains("&lt;Bo&gt;", await mailbox.Open(link), StringComparison.Ordinal);
        Assert.Equal(14, (await Read()).Length); // nobody has pressed anything yet

        await mailbox.Send(links[0]);
        Assert.Equal(Reason.ChatClosed, (await Speak()).Reason);
        await mailbox.Send(links[1]);
        Assert.True((await Speak()).IsGood);
        Assert.Equal(14, (await Read()).Length);
        await mailbox.Send(links[2]);
        Assert.DoesNotContain(posts[12], await Read());
        await mailbox.Send(links[3]);
        Assert.True((await Speak()).IsGood);
        Assert.Equal(14, (await Read()).Length);
        Clock.Move(TimeSpan.FromDays(31));
        Assert.Contains("no longer works", await mailbox.Send(links[0]), StringComparison.Ordinal);

        Task<Answer> Speak() => bo.Call(new PostToChannel(den, Listener.Write("Barnacle!")));

        async Task<ChannelPost[]> Read() => [.. (await ida.Call(new ConnectChannel(den, 100))).Read<ChannelHistory>().Messages
            .Select(static post => Forms.Read<ChannelPost>(post.Text))];
    }
}
