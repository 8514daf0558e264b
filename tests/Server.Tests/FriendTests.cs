using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Tests;

/// <summary>Who is whose friend, who finds whom, and who is kept apart.</summary>
public class FriendTests : ServerTest
{
    [Fact]
    public async Task A_friend_is_found_again_from_another_device()
    {
        var id = AnonymousId.New();
        var ida = NewLine();
        await ida.SignIn(id);
        var bo = await Enter("Bosun");
        var boId = bo.Line.ProfileId!;
        foreach (var _ in new[] { 1, 2 })
            Assert.True((await ida.Call(new AddFriends([boId]))).IsGood);
        Assert.Equal(Reason.DamagedRequest, (await ida.Call(new AddFriends([ida.Line.ProfileId!]))).Reason);
        Assert.Equal(Reason.UnknownProfile, (await ida.Call(new AddFriends([$"{Guid.NewGuid()}"]))).Reason);
        var elsewhere = NewLine();
        Assert.Equal([boId], (await elsewhere.SignIn(id)).Read<Welcome>().FriendIds!);
        Assert.Equal("Bosun", Assert.Single(await List(elsewhere)).Name);
        Assert.Empty(await List(bo));
        await ida.Call(new RemoveFriends([boId, "nobody"]));
        Assert.Empty(await List(elsewhere));
    }

    [Fact]
    public async Task A_list_has_an_end()
    {
        var ida = await SignIn();
        var bo = await SignIn();
        await Change(database => database.Friends.AddRange(Enumerable.Range(1, AddFriends.Most).Select(
            number => new Friendship { Player = ida.Line.ProfileId!, Friend = $"{number}" })));
        Assert.Equal(Reason.ListFull, (await ida.Call(new AddFriends([bo.Line.ProfileId!]))).Reason);
        Assert.Empty(await List(ida)); // nobody of them is there any more
    }

    [Fact]
    public async Task A_friend_looks_as_his_last_match_has_told_and_before_it_as_his_profile_does()
    {
        var ida = await SignIn();
        await using var bo = await Listener.Open(NewLine());
        await bo.Call(new UpdateActivity(new Document("{}")));
        await ida.Call(new AddFriends([bo.Id]));
        Assert.Equal(["lastOnline"], Json.AsRecord(Json.Read((await List(ida))[0].SummaryFriendData!.Value.Text)).Keys);
        await bo.Call("UpdatePublicPlayerData", new { playerData = new { profile_pub = new { p_cc = "SE", p_exp = 800, p_id_fr = new { id = 12 } } } });
        Assert.Contains("""{"cc":"SE","d_f":12,"xp":0,"lastOnline":""", (await List(ida))[0].SummaryFriendData!.Value.Text, StringComparison.Ordinal);
        var match = new { score = 1, rscore = 1, gameResultFactor = 1, friendsummary = new { cc = "NO", xp = 224_000, lastOnline = 7, usrrl = "1", id = "x" } };
        Assert.True((await bo.Call("ChampionshipFinishSingleplayer", match)).IsGood);
        var last = Clock.GetUtcNow().UtcTicks;
        await bo.DisposeAsync();
        for (var second = 0; second < 10; second++, await Task.Delay(20, TestContext.Current.CancellationToken))
            Clock.Move(TimeSpan.FromSeconds(1));
        Clock.Move(TimeSpan.FromHours(2));
        var summary = Json.AsRecord(Json.Read((await List(ida))[0].SummaryFriendData!.Value.Text));
        Assert.Equal(["cc", "xp", "lastOnline"], summary.Keys);
        Assert.Equal(0L, summary["xp"]);
        Assert.InRange((long)summary["lastOnline"]!, last, last + TimeSpan.FromMinutes(1).Ticks);
    }

    [Fact]
    public async Task Whoever_is_blocked_sees_the_other_go_and_finds_him_no_more()
    {
        await using var ida = await Listener.Open(NewLine());
        await using var cy = await Listener.Open(NewLine());
        await using var bo = await Listener.Open(NewLine());
        await Rename(bo.Call, "Bosun");
        await bo.Call(new UpdateActivity(new Document("""{"onlineStatus":2}""")));
        foreach (var friend in new[] { ida, cy })
        {
            await friend.Call(new AddFriends([bo.Id]));
            Assert.Equal((true, 2), (await friend.Hear(1, PresenceTests.Read))[0]);
        }
        await bo.Call("UpdateBlacklist", new { blacklist = new Record { [ida.Id] = new Record() } });
        Assert.Equal((false, null), (await ida.Hear(2, PresenceTests.Read))[^1]);
        await bo.Call(new UpdateActivity(new Document("""{"onlineStatus":6}""")));
        Assert.Equal((true, 6), (await cy.Until(PresenceTests.Read, static seen => seen[^1] == (true, 6)))[^1]);
        var list = (await ida.Call(new GetFriendslist())).Read<GetFriendslist.Answer>();
        Assert.Equal((false, null, null), (list.Presence[0].Online, list.Presence[0].Activity, list.Friends[0].SummaryFriendData));
        Assert.False((await ida.Call(new ListenToPresence(true))).Read<ListenToPresence.Answer>().Presence[0].Online);
        await ida.Call(new RemoveFriends([bo.Id]));
        Assert.Empty((await ida.Call(new SearchPlayers("bosun"))).Read<SearchPlayers.Answer>().Matches);
        Assert.True((await ida.Call(new SendPushNotificationChallenge(bo.Id))).Read<SendPushNotificationChallenge.Answer>().IsBlocked);
        await bo.Call("UpdatePublicPlayerData", new { playerData = new { p = 1 } });
        Assert.Empty((await ida.Call(new ReadSharedEntities(bo.Id))).Read<SharedEntities>().Entities);
        Assert.Single((await cy.Call(new ReadSharedEntities(bo.Id))).Read<SharedEntities>().Entities);
        Assert.All(await ida.Hear(2, PresenceTests.Read), static seen => Assert.NotEqual(6, seen.Item2));

        await ida.Call(new AddFriends([bo.Id]));
        await bo.Call("UpdateBlacklist", new { blacklist = new { } });
        await ida.Until(PresenceTests.Read, static seen => seen[^1] == (true, 6));
    }

    [Theory]
    [InlineData("PLA", "Plato", "Atoplaton", "Player 12345")]
    [InlineData("player 1", "Player 12345")]
    [InlineData("%to")]
    [InlineData("o_o", "Zo_oZ")]
    [InlineData("myself")]
    public async Task A_name_is_found_by_any_part_of_it(string part, params string[] found)
    {
        foreach (var name in new[] { "Player 12345", "Atoplaton", "Plato", "Zo_oZ", "Zoto" })
            await Enter(name);
        var ida = await Enter("Myself");
        var answer = (await ida.Call(new SearchPlayersWithPresence(part))).Read<SearchPlayersWithPresence.Answer>();
        Assert.Equal(found, answer.Matches.Select(static one => one.ProfileName));
        Assert.Equal(answer.Matches.Select(static one => one.ProfileId), answer.Presence.Select(static one => one.User.Id));
    }

    [Fact]
    public async Task Who_has_another_name_is_found_by_that_one_alone()
    {
        var (ida, bo) = (await SignIn(), await Enter("Bosun"));
        foreach (var name in new[] { "Stoker", "Bosun" })
        {
            Assert.Equal(1, await Count(name == "Bosun" ? "stoker" : "bosun"));
            await Rename(bo.Call, name);
            Assert.Equal((0, 1), (await Count(name == "Bosun" ? "stoker" : "bosun"), await Count(name)));
        }

        async Task<int> Count(string part)
        {
            Clock.Move(TimeSpan.FromSeconds(3));
            return (await ida.Call(new SearchPlayers(part))).Read<SearchPlayers.Answer>().Matches.Length;
        }
    }

    [Fact]
    public async Task One_search_follows_the_other_after_a_while()
    {
        var ida = await SignIn();
        Assert.Equal(Reason.DamagedRequest, (await ida.Call(new SearchPlayers("bo"))).Reason);
        Assert.True((await ida.Call(new SearchPlayers("bosun"))).IsGood);
        var second = ida.Call(new SearchPlayers("bosun"));
        await Task.Delay(500, TestContext.Current.CancellationToken);
        Assert.False(second.IsCompleted);
        Clock.Move(TimeSpan.FromSeconds(3));
        Assert.True((await second).IsGood);
    }

    [Fact]
    public async Task An_account_that_ends_or_goes_into_another_changes_both_sides()
    {
        var (ida, bo, cy) = (await SignIn(), await SignIn(), await SignIn());
        var old = NewLine();
        await old.SignIn(new SignIn(IdentityKind.Apple, "1") { Token = "proof of 1", Create = true });
        var (idaId, boId, cyId, oldId) = (ida.Line.ProfileId!, bo.Line.ProfileId!, cy.Line.ProfileId!, old.Line.ProfileId!);
        await old.Call(new AddFriends([idaId, boId, cyId]));
        await ida.Call(new AddFriends([oldId, cyId]));
        await bo.Call(new AddFriends([oldId, idaId]));
        await cy.Call(new AddFriends([oldId]));
        Assert.True((await ida.Call(new MergeIdentity(IdentityKind.Apple, "1") { Token = "proof of 1" })).IsGood);
        Assert.Equal(new[] { boId, cyId }.Order(), (await List(ida)).Select(static one => one.PlayerId).Order());
        foreach (var friend in new[] { bo, cy })
            Assert.Equal(idaId, Assert.Single(await List(friend)).PlayerId);

        await ida.Call("DeleteAccount", new { });
        Assert.Empty(await List(bo));
        await Change(database => Assert.Empty(database.Friends.ToList()));
    }

    [Fact]
    public async Task Whoever_watches_an_account_that_goes_into_another_sees_it_go_and_finds_that_one()
    {
        await using var bo = await Listener.Open(NewLine());
        await using var ida = await Listener.Open(NewLine());
        var old = NewLine();
        await old.SignIn(new SignIn(IdentityKind.Apple, "2") { Token = "proof of 2", Create = true });
        await old.Open();
        await old.Call(new UpdateActivity(new Document("""{"onlineStatus":2}""")));
        await bo.Call(new AddFriends([old.Line.ProfileId!]));
        Assert.Equal((true, 2), (await bo.Hear(1, PresenceTests.Read))[0]);
        await ida.Call(new UpdateActivity(new Document("""{"onlineStatus":6}""")));
        Assert.True((await ida.Call(new MergeIdentity(IdentityKind.Apple, "2") { Token = "proof of 2" })).IsGood);
        await old.DisposeAsync();
        for (var second = 0; second < 10; second++, await Task.Delay(20, TestContext.Current.CancellationToken))
            Clock.Move(TimeSpan.FromSeconds(1));
        Assert.Equal((false, null), (await bo.Hear(2, PresenceTests.Read))[^1]);
        var list = (await bo.Call(new GetFriendslist())).Read<GetFriendslist.Answer>();
        Assert.Equal((ida.Id, true), (Assert.Single(list.Friends).PlayerId, list.Presence[0].Online));
    }

    static async Task<GetFriendslist.Friend[]> List(TestLine line) => (await line.Call(new GetFriendslist())).Read<GetFriendslist.Answer>().Friends;

    async Task<TestLine> Enter(string name)
    {
        var line = await SignIn();
        await Rename(line.Call, name);
        return line;
    }

    static async Task Rename(Func<ChangeUniqueUserName, Task<Answer>> call, string name) =>
        Assert.Equal(name, (await call(new ChangeUniqueUserName(name, ForceNameChange: true))).Read<ChangeUniqueUserName.Answer>().UniqueName);

    async Task Change(Action<ServerDatabase> change)
    {
        await using var database = await Get<IDbContextFactory<ServerDatabase>>().CreateDbContextAsync(TestContext.Current.CancellationToken);
        change(database);
        await database.SaveChangesAsync(TestContext.Current.CancellationToken);
    }
}
