using System.Diagnostics;

namespace Brinewake.Server.Tests;

public sealed class SignInTests : ServerTest
{
    [Fact]
    public async Task An_anonymous_id_leads_to_its_profile_from_anywhere()
    {
        var id = AnonymousId.New();
        var first = await NewLine().SignIn(id);
        Assert.Contains("\"newUser\":true", first.Text, StringComparison.Ordinal);
        var again = await NewLine().SignIn(id);
        Assert.DoesNotContain("newUser", again.Text, StringComparison.Ordinal);
        Assert.Equal(first.Read<Session>().ProfileId, again.Read<Session>().ProfileId);
        Assert.NotEqual(first.Read<Session>().ProfileId, (await NewLine().SignIn(AnonymousId.New())).Read<Session>().ProfileId);
    }

    [Fact]
    public async Task Two_first_sign_ins_at_once_make_one_profile()
    {
        var id = AnonymousId.New();
        var answers = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => NewLine().SignIn(id)));
        Assert.Single(answers.Select(static answer => answer.Read<Session>().ProfileId).Distinct());
    }

    [Fact]
    public async Task Without_a_server_the_game_hears_so_at_once()
    {
        await using var line = new TestLine("http://127.0.0.1:9", "http://server.example");
        var watch = Stopwatch.StartNew();
        Assert.Equal(Reason.NoAnswer, (await line.SignIn(AnonymousId.New())).Reason);
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 3);
    }
}
