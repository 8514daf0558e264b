namespace Brinewake.Server.Tests;

/// <summary>
/// The server dies while a player gets one new password after the other. Each time he has the old one, and all his devices come in, or the
/// new one, and none does.
/// </summary>
public sealed class DoorKillTrial
{
    const string Mine = "ida@example.org";
    static readonly int kills = Kills.Or(5);

    [Fact]
    public Task Nobody_is_locked_out_and_no_door_stays_open() => ChangePasswords();

    [Fact]
    public async Task The_same_holds_on_PostgreSQL()
    {
        await using var database = await PostgreSql.Create();
        await ChangePasswords("--Database", database.ConnectionString);
    }

    static async Task ChangePasswords(params string[] arguments)
    {
        const string many = "100000";
        string[] limits = ["--SignInsEachMinute", many, "--MailsEachHour", many, "--MailsFromAddress", many, "--GuessesFromAddress", many,
            "--GuessesForAccount", many, "--GuessesForAccountFromAll", many];
        await using var servers = await ServerGroup.Start(1, [.. limits, .. arguments]);
        await using var line = new TestLine(servers.Addresses);
        var mails = new Mailbox(servers.Folder);
        line.Line.Patience = [.. Enumerable.Repeat(TimeSpan.FromSeconds(10), 10)];
        Assert.True((await line.SignIn(AnonymousId.New())).IsGood);
        var profile = line.Line.ProfileId!;
        var password = "password 0";
        Assert.True((await line.Call(new AttachIdentity(IdentityKind.Email, Mine) { Token = password })).IsGood);
        var changes = 0;
        for (var round = 1; round <= kills; round++)
        {
            var device = AnonymousId.New();
            Assert.True((await line.SignIn(Ida(password))).IsGood);
            Assert.True((await line.Call(new AttachIdentity(IdentityKind.Anonymous, device))).IsGood);
            mails.Clear();
            Assert.True((await line.Call(new ResetPassword(Mine))).IsGood);
            var page = await mails.ReadLink();

            var next = $"password {round}";
            var changing = Task.Run(() => mails.ChoosePassword(page, next));
            await Task.Delay(Random.Shared.Next(250)); // hashing alone takes half of it
            await servers.Add(await servers.KillOldest());
            await Task.WhenAny(changing);

            var isChanged = await IsOpen(Ida(next));
            Assert.Equal((round, !isChanged), (round, await IsOpen(Ida(password))));
            Assert.Equal((round, !isChanged), (round, await IsOpen(new SignIn(IdentityKind.Anonymous, device))));
            password = isChanged ? next : password;
            changes += isChanged ? 1 : 0;
        }
        TestContext.Current.SendDiagnosticMessage($"{changes} of {kills} changes had been stored when the server died.");

        async Task<bool> IsOpen(SignIn known)
        {
            Answer answer;
            while ((answer = await line.SignIn(known)).Reason == Reason.NoAnswer)
                await Task.Delay(50);
            Assert.True(answer.IsGood ? line.Line.ProfileId == profile : answer.Reason is Reason.WrongPassword or Reason.UnknownProfile, answer.Text);
            return answer.IsGood;
        }
    }

    static SignIn Ida(string password) => new(IdentityKind.Email, Mine) { Token = password };
}
