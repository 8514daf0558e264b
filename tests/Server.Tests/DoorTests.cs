/*
 * Plays owners, strangers and thieves against a running test server, to pin down which identities
 * open an account and which stop doing so after a password reset, a removal by mail, a detach or
 * too many devices. Each person is a TestLine with its own session. Mailbox stands for the owner's
 * post: ReadLink fetches a link, Open shows its page and Send acts on it. Attach fails the test at
 * once when the server refuses, and ReadDoors looks past the server at the identity rows
 * themselves. The order of steps matters, as links and rows are often taken early and used after
 * they have gone stale.
 */
using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

/// <summary>Who may open an account, and who no longer.</summary>
public class DoorTests : ServerTest
{
    /// <summary>
    /// The stored record in the last test spells this address out once more, so a change here must
    /// be made there too.
    /// </summary>
    const string Mine = "ida@example.org";
    /// <summary>
    /// The stored password row of the last test must accept this very password, so the two can only
    /// be changed together.
    /// </summary>
    const string Password = "a wide sea";

    [Fact]
    public async Task A_password_set_by_mail_shuts_out_everybody_else()
    {
        // The account begins with a stranger who puts Ida's address on it under a password of his
        // own; only her mail can tell the two apart.
        var mails = new Mailbox(Get<ServerSettings>().Folder);
        var (stranger, own) = (NewLine(), AnonymousId.New());
        await stranger.SignIn(own);
        var profile = stranger.Line.ProfileId!;
        await Attach(stranger, Ida(Password));
        // Taken now and kept for the end, where this older link must have lost its power through
        // the reset.
        var removal = await mails.ReadLink();
        await Attach(stranger, new AttachIdentity(IdentityKind.Google, "7") { Token = "proof of 7" });
        // The thief knows the old password and leaves his own device behind as a second way in, so
        // a new password alone would not keep him out.
        var (thief, his) = (NewLine(), AnonymousId.New());
        await thief.SignIn(new SignIn(IdentityKind.Email, Mine) { Token = Password });
        await Attach(thief, new AttachIdentity(IdentityKind.Anonymous, his));
        // A copy of the rows as they stand before the reset, with keys and stored passwords, for
        // the late arrivals at the end.
        var before = await ReadDoors(profile);

        await NewLine().Call(new ResetPassword(Mine));
        await mails.ChoosePassword(await mails.ReadLink(), "a deep sea");
        // Single is the point: device, Google and thief's device are all gone, and the one row
        // left is the address with its new password.
        var door = Assert.Single(await ReadDoors(profile));
        Assert.Equal(profile, (await NewLine().SignIn(new SignIn(IdentityKind.Email, Mine) { Token = "a deep sea" })).Read<Session>().ProfileId);
        // Sessions opened before the reset end as well, not just the ways to open new ones.
        foreach (var line in new[] { stranger, thief })
            Assert.Equal(Reason.NoSession, (await line.Call(new Heartbeat())).Reason);
        // Each old way in names the profile and even asks to create one. It must be told
        // WrongPassword rather than be given a fresh account.
        foreach (var known in new SignIn[]
        {
            new(IdentityKind.Anonymous, own), new(IdentityKind.Anonymous, his), new(IdentityKind.Google, "7") { Token = "proof of 7" },
            new(IdentityKind.Email, Mine) { Token = Password },
        })
        {
            Assert.Equal(Reason.WrongPassword, (await NewLine().SignIn(known with { ProfileId = profile, Create = true })).Reason);
        }
        Assert.Contains("nothing left to do", await mails.Send(removal), StringComparison.Ordinal);

        // Whoever was on his way in when the doors closed stays outside.
        var player = Get<IGrainFactory>().GetGrain<IPlayer>(profile);
        // Goes straight to the player with the old rows, as a sign-in would that had looked up its
        // row just before the reset. The player must notice that the row no longer holds.
        foreach (var old in before)
            await Assert.ThrowsAsync<NotStoredException>(() => player.SignIn(new Arrival(old.Kind, old.Key, null, "", [], Password: old.Password)));
        // The same call with the row of today succeeds, which shows that the stale row was refused
        // above and not the manner of calling.
        Assert.NotNull(await player.SignIn(new Arrival(door.Kind, door.Key, null, "", [], Password: door.Password)));
    }

    [Fact]
    public async Task The_owner_of_an_address_takes_it_off_whatever_account_it_is_on()
    {
        var mails = new Mailbox(Get<ServerSettings>().Folder);
        var first = await SignIn();
        // The language given here decides that of the page, which is why German texts are expected
        // below.
        await Attach(first, Ida(Password) with { Language = "de" });
        var page = await mails.ReadLink();
        // The address moves to a second account after the mail went out. The link of the first
        // mail must still take it off, from where it is now.
        var second = await SignIn();
        Assert.True((await second.Call(new MergeIdentity(IdentityKind.Email, Mine) { Token = Password })).IsGood);
        Assert.Contains($"Jemand meldet sich mit {Mine}", await mails.Open(page), StringComparison.Ordinal);
        Assert.Contains("wieder frei", await mails.Send(page), StringComparison.Ordinal);
        Assert.Contains("nichts mehr zu tun", await mails.Open(page), StringComparison.Ordinal);

        // Losing the address does not end the session of the account that held it.
        Assert.True((await second.Call(new Heartbeat())).IsGood);
        // Create does not help here: an address that is on no account opens none, even with the
        // right password.
        Assert.Equal(
            Reason.UnknownProfile, (await NewLine().SignIn(new SignIn(IdentityKind.Email, Mine) { Token = Password, Create = true })).Reason);
        await Attach(await SignIn(), Ida(Password));
    }

    [Fact]
    public async Task Who_came_in_by_an_address_goes_with_it_unless_he_takes_it_off_himself()
    {
        var (first, own) = (NewLine(), AnonymousId.New());
        await first.SignIn(own);
        // In round 0 the first owner takes the address off, in round 1 the guest does. The guest's
        // device is new in each round, so nothing carries over from one to the next.
        for (var round = 0; round < 2; round++)
        {
            await Attach(first, Ida(Password));
            var (guest, his) = (NewLine(), AnonymousId.New());
            await guest.SignIn(new SignIn(IdentityKind.Email, Mine) { Token = Password });
            await Attach(guest, new AttachIdentity(IdentityKind.Anonymous, his));
            // The guest now comes in by his device and no longer by the address, yet in round 0
            // the device must still go, because it was attached while he was in by the address.
            await guest.SignIn(his);
            var isGuests = round == 1;
            Assert.True((await (isGuests ? guest : first).Call(new DetachIdentity(IdentityKind.Email, Mine))).IsGood);
            Assert.Equal(isGuests, (await NewLine().SignIn(new SignIn(IdentityKind.Anonymous, his))).IsGood);
            // The first device did not come by way of the address, so it opens the account after
            // both rounds.
            Assert.True((await first.SignIn(own)).IsGood);
        }
    }

    [Fact]
    public async Task An_account_knows_ten_devices_and_forgets_the_one_that_was_away_longest()
    {
        var (line, own) = (NewLine(), AnonymousId.New());
        await line.SignIn(own);
        // With own there are 13 devices for 10 places, so the three attached first, others[0] to
        // others[2], have to go.
        var others = Enumerable.Range(0, 12).Select(static _ => AnonymousId.New()).ToList();
        foreach (var other in others)
        {
            await Attach(line, new AttachIdentity(IdentityKind.Anonymous, other));
            // Signing in by own after each new device keeps it from being the one away longest,
            // although it is the oldest of all.
            await NewLine().SignIn(own);
        }
        Assert.Equal(10, (await ReadDoors(line.Line.ProfileId!)).Count);
        Assert.Equal(Reason.UnknownProfile, (await NewLine().SignIn(new SignIn(IdentityKind.Anonymous, others[0]))).Reason);
        Assert.True((await NewLine().SignIn(new SignIn(IdentityKind.Anonymous, own))).IsGood);
    }

    /// <summary>The record and the rows as a server has stored them that knew no devices. Only the end of the session lies further ahead.</summary>
    [Fact]
    public async Task An_account_from_before_opens_to_all_who_could_open_it()
    {
        // These values hang together: the record must know the session, and own must lead to the
        // row under key. None can be changed alone.
        const string profile = "39a0ebbe-6624-4f3d-ad20-76398d88b1af";
        const string session = "hKX8w0sPTQLeI1gmeUMlRNK2I-egeAlHQSFFeAIW9No";
        const string record = """
            {"createdAt":1798116092697,"statistics":{},"currencies":{},"awards":[],"paints":[],"lastAwards":{},"gifts":{},"boostedFinds":0,
            "findsTakeUntil":0,"lastMeeting":0,"merged":0,"lastChallenge":0,"week":300,"videos":{"day":0,"counts":{}},
            "unseenMatches":{"day":0,"counts":{}},"ticketDay":0,"attributes":{},"identities":{"Email":"ida@example.org"},
            "sessions":[{"hash":"5E25F7E397C395CD29D04D6312C037B552B48CA4B19AC953ABFEB450D62173BA","until":9999999999999}],"passwordLinks":[]}
            """;
        const string password = "AQAAZYHNUdOFDHRKCZ8Zyacvl/h3GIJDEpfNXH7QszPDgo7cAcpdDFL7Ys5KtTDmZf7xiUoximMb5aJANI==";
        const string key = "D53EDA7A637C99CC7FB566D96E9FA109BF15C478410A3F5EB4D4C4E26CD081F6";
        var own = new string('A', 64);
        // The rows go in before the player is first called, so that it starts from them and not
        // from an empty record.
        await Get<Commits>().Store(static database =>
        {
            database.Records.Add(new StoredRecord { Kind = PlayerRecord.Kind, Id = profile, Version = 1, Text = record });
            database.Identities.Add(new Identity { Kind = "Anonymous", Key = key, Player = profile });
            database.Identities.Add(new Identity { Kind = "Email", Key = Mine, Player = profile, Password = password });
        });
        var player = Get<IGrainFactory>().GetGrain<IPlayer>(profile);
        // The old session is used without signing in first, so it must have outlived the change by
        // itself.
        Assert.Equal(Reason.None, (await player.Call(new PlayerCall(session, Heartbeat.Name, null, "{}", ""))).Reason);
        var line = NewLine();
        foreach (var known in new SignIn[] { new(IdentityKind.Anonymous, own), new(IdentityKind.Email, Mine) { Token = Password } })
            Assert.Equal(profile, (await line.SignIn(known with { ProfileId = profile })).Read<Session>().ProfileId);
        // The line last came in by the address and attaches a device that the account already has,
        // which must be no error. As it then takes the address off itself, the device has to stay.
        await Attach(line, new AttachIdentity(IdentityKind.Anonymous, own));
        Assert.True((await line.Call(new DetachIdentity(IdentityKind.Email, Mine))).IsGood);
        Assert.True((await line.SignIn(own)).IsGood);
    }

    static async Task Attach(TestLine line, AttachIdentity identity)
    {
        var answer = await line.Call(identity);
        Assert.True(answer.IsGood, answer.Text);
    }

    /// <summary>
    /// Read untracked from a context of its own, so each call shows what is stored at that moment.
    /// </summary>
    async Task<List<Identity>> ReadDoors(string player)
    {
        var stop = TestContext.Current.CancellationToken;
        await using var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(stop);
        return await database.Identities.AsNoTracking().Where(row => row.Player == player).ToListAsync(stop);
    }

    static AttachIdentity Ida(string password) => new(IdentityKind.Email, Mine) { Token = password };
}
