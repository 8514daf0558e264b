/*
 * Checks which profile a sign-in leads to, when it is refused, and what a game hears when accounts
 * change or no server is there. Most tests talk to the server through lines from NewLine, often
 * several with the same id, to stand for several devices. The test of changing accounts uses a
 * ServerLine directly and runs its answers by hand, since their order is what it is about.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Brinewake.Server.Content;

namespace Brinewake.Server.Tests;

public sealed class SignInTests : ServerTest
{
    [Fact]
    public async Task An_anonymous_id_leads_to_its_profile_from_anywhere()
    {
        var id = AnonymousId.New();
        var first = await NewLine().SignIn(id);
        Assert.Contains("\"newUser\":true", first.Text, StringComparison.Ordinal);
        // The next midnight in UTC by the server's clock: the date drops the time of day, and one
        // day is added.
        var midnight = new DateTimeOffset(Clock.GetUtcNow().UtcDateTime.Date.AddDays(1), TimeSpan.Zero).ToUnixTimeMilliseconds();
        Assert.Contains($"\"nextGoldOfferDecorationListReset\":{midnight}", first.Text, StringComparison.Ordinal);
        var again = await NewLine().SignIn(id);
        Assert.DoesNotContain("newUser", again.Text, StringComparison.Ordinal);
        Assert.Equal(first.Read<Session>().ProfileId, again.Read<Session>().ProfileId);
        Assert.NotEqual(first.Read<Session>().ProfileId, (await NewLine().SignIn(AnonymousId.New())).Read<Session>().ProfileId);
    }

    [Fact]
    public async Task Who_met_this_server_without_its_database_keeps_what_he_has_here()
    {
        var known = new SignIn(IdentityKind.Anonymous, AnonymousId.New()) { Create = true, Country = "NO" };
        var first = await NewLine().SignIn(known);
        // An id that the server does not know, together with a profile, is refused even though
        // Create is set.
        var stranger = known with { Id = AnonymousId.New(), ProfileId = Guid.NewGuid().ToString() };
        Assert.Equal(Reason.UnknownIdentity, (await NewLine().SignIn(stranger)).Reason); // upon which a game begins anew

        // The known id decides, not the profile named beside it, and the malformed country does
        // not replace the stored one.
        var back = await NewLine().SignIn(known with { ProfileId = stranger.ProfileId, Country = "<b>" });
        Assert.Equal(first.Read<Session>().ProfileId, back.Read<Session>().ProfileId);
        Assert.Contains("\"countryCode\":\"NO\"", back.Text, StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_disabled_player_hears_why_until_he_is_forgiven()
    {
        using var folder = new EditedFolder(Get<ContentFiles>());
        folder.Write("disabled", "{}");
        var id = AnonymousId.New();
        var line = NewLine();
        await line.SignIn(id);
        folder.Write("disabled", $$"""{"{{line.Line.ProfileId}}":"Cheating"}""");
        // The ban must reach both a line that is already signed in and a new sign-in.
        foreach (var refused in new[] { await line.Call(new Heartbeat()), await NewLine().SignIn(id) })
        {
            Assert.Equal(Reason.AccountDisabled, refused.Reason);
            Assert.Contains("Cheating", refused.Text, StringComparison.Ordinal);
        }
        folder.Write("disabled", "{}");
        // The same line goes on without signing in again.
        Assert.True((await line.Call(new Heartbeat())).IsGood);
    }

    [Fact]
    public async Task Two_first_sign_ins_at_once_make_one_profile()
    {
        var id = AnonymousId.New();
        // All eight sign-ins are begun before any is awaited, so they compete to create the
        // profile.
        var answers = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => NewLine().SignIn(id)));
        Assert.Single(answers.Select(static answer => answer.Read<Session>().ProfileId).Distinct());
    }

    /// <summary>The owner takes his answers when it suits him, as a game does in its next frame.</summary>
    [Fact]
    public async Task Who_changes_his_account_does_so_with_its_welcome_and_hears_nothing_of_the_last_one()
    {
        // Answers wait here as actions. Next takes one, blocking until it is there, and it has no
        // effect until the test calls it.
        var posted = new BlockingCollection<Action>();
        await using var line = new ServerLine(new LineSettings { Servers = [Address], Post = posted.Add, Time = TimeProvider.System });
        var heard = new List<int>();
        SignIn();
        Next()();
        var first = line.ProfileId;
        line.Call(new Heartbeat(), Hear);
        // The answer to the first account's heartbeat is taken but held back until the second
        // account is in place.
        var late = Next();
        SignIn();
        var welcome = Next();
        // The second welcome has arrived but has not been run, so the first account still holds,
        // and the next heartbeat is answered for it.
        Assert.Equal(first, line.ProfileId);
        line.Call(new Heartbeat(), Hear);
        Next()();
        welcome();
        Assert.NotEqual(first, line.ProfileId);
        late();
        // In the order in which they were run: first welcome, second heartbeat, second welcome,
        // and the late first heartbeat, whose account has been left by then.
        Assert.Equal([Reason.None, Reason.None, Reason.None, Reason.AccountLeft], heard);

        // Of two that are under way, the one that he has asked for last holds.
        SignIn();
        var earlier = Next();
        SignIn();
        Next()();
        var last = line.ProfileId;
        // This welcome belongs to the older request and runs last. It must neither replace the
        // newer profile nor count as a success.
        earlier();
        Assert.Equal((last, Reason.AccountLeft), (line.ProfileId, heard[^1]));

        Action Next() => posted.Take(TestContext.Current.CancellationToken);
        void SignIn() => line.SignIn(new SignIn(IdentityKind.Anonymous, AnonymousId.New()) { Create = true }, Hear);
        void Hear(Answer answer) => heard.Add(answer.Reason);
    }

    [Fact]
    public async Task Without_a_server_the_game_hears_so_at_once()
    {
        await using var line = new TestLine("http://127.0.0.1:9", "http://server.example");
        var watch = Stopwatch.StartNew();
        Assert.Equal(Reason.NoAnswer, (await line.SignIn(AnonymousId.New())).Reason);
        // The limit covers the whole attempt, so the right reason after a long wait fails as well.
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 3);
    }
}
