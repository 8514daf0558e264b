/*
 * Exercises attaching identities to a profile, detaching them and merging profiles, and checks the
 * reason given for each refusal. SignIn yields a line that already has a profile, while NewLine
 * yields one that must still sign in. The calls within a test build on one another, so their order
 * matters. The helpers at the end build the requests, and Greeting and Coins pick out the parts of
 * an answer that the tests compare.
 */
using Brinewake.Server.Content;

namespace Brinewake.Server.Tests;

public class IdentityTests : ServerTest
{
    const string Password = "a wide sea";

    [Fact]
    public async Task An_attached_address_opens_the_profile_from_elsewhere()
    {
        var line = await SignIn();
        var player = line.Line.ProfileId!;
        var attached = (await line.Call(new AttachIdentity(IdentityKind.Email, "Ida@example.org") { Token = Password })).Read<Greeting>();
        Assert.Equal((player, "ida@example.org", "ida@example.org"), (attached.ProfileId, attached.EmailAddress, attached.Identities["Email"]));

        var elsewhere = NewLine();
        Assert.Equal(Reason.WrongPassword, (await elsewhere.SignIn(Ida("a wide lake"))).Reason);
        var another = (await SignIn()).Line.ProfileId;
        // The password is right here, but the request names the profile of a third line, so the
        // answer is OtherProfile instead of a session.
        Assert.Equal(Reason.OtherProfile, (await elsewhere.SignIn(Ida(Password) with { ProfileId = another })).Reason);
        var entered = await elsewhere.SignIn(Ida(Password));
        Assert.Equal((player, "ida@example.org"), (entered.Read<Session>().ProfileId, entered.Read<Greeting>().EmailAddress));

        // Attaching the same address again from its own profile replaces the password: the old one
        // is refused next, and the new one is accepted.
        Assert.True((await line.Call(new AttachIdentity(IdentityKind.Email, "ida@example.org") { Token = "a deep sea" })).IsGood);
        Assert.Equal(Reason.WrongPassword, (await NewLine().SignIn(Ida(Password))).Reason);
        Assert.True((await elsewhere.SignIn(Ida("a deep sea"))).IsGood);

        Assert.True((await elsewhere.Call(new DetachIdentity(IdentityKind.Email, "ida@example.org"))).IsGood);
        Assert.Equal(Reason.UnknownProfile, (await NewLine().SignIn(Ida(Password))).Reason);
        // Detaching the address ends sign-ins by it, but not the session of the line that first
        // attached it.
        Assert.True((await line.Call(new Heartbeat())).IsGood);
    }

    [Fact]
    public async Task An_identity_leads_to_one_profile_and_a_profile_has_one_of_a_kind()
    {
        var one = await SignIn();
        var two = await SignIn();
        Assert.True((await one.Call(Attach(IdentityKind.Google, "7"))).IsGood);
        // Attaching what the profile already has succeeds again, so a repeated call does no harm.
        Assert.True((await one.Call(Attach(IdentityKind.Google, "7"))).IsGood);
        Assert.True((await one.Call(new AttachIdentity(IdentityKind.Email, "ida@example.org") { Token = Password })).IsGood);
        foreach (var (line, attached, reason) in new (TestLine, AttachIdentity, int)[]
        {
            (one, Attach(IdentityKind.Google, "8"), Reason.SecondIdentityOfItsKind),
            (two, Attach(IdentityKind.Google, "7"), Reason.OtherProfile),
            (two, Attach(IdentityKind.Google, "8") with { Token = "stolen" }, Reason.WrongPassword),
            (two, new AttachIdentity(IdentityKind.Email, "IDA@example.org") { Token = Password }, Reason.IdentityOfAnotherProfile),
            (two, new AttachIdentity(IdentityKind.Email, "bo@example.org") { Token = "short" }, Reason.DamagedRequest),
            (two, new AttachIdentity(IdentityKind.Email, "Bo <bo@example.org>") { Token = Password }, Reason.DamagedRequest),
        })
        {
            Assert.Equal(reason, (await line.Call(attached)).Reason);
        }

        var google = NewLine();
        await google.SignIn(new SignIn(IdentityKind.Google, "9") { Token = "proof of 9", Create = true });
        // A profile must keep at least one identity. This one has only Google 9, so it can be
        // detached only after the anonymous one is attached.
        Assert.Equal(Reason.LastIdentity, (await google.Call(new DetachIdentity(IdentityKind.Google, "9"))).Reason);
        Assert.True((await google.Call(new AttachIdentity(IdentityKind.Anonymous, AnonymousId.New()))).IsGood);
        Assert.True((await google.Call(new DetachIdentity(IdentityKind.Google, "9"))).IsGood);
        Assert.Equal(Reason.UnknownIdentity, (await google.Call(new DetachIdentity(IdentityKind.Google, "7"))).Reason);
        Assert.True((await google.Call(Attach(IdentityKind.External, "9") with { Authenticator = "harbour" })).IsGood);
        // An external identity is found by its authenticator as well as its id: "9" alone is
        // unknown, while "9" with "harbour" is detached.
        Assert.Equal(Reason.UnknownIdentity, (await google.Call(new DetachIdentity(IdentityKind.External, "9"))).Reason);
        Assert.True((await google.Call(new DetachIdentity(IdentityKind.External, "9") { Authenticator = "harbour" })).IsGood);
    }

    [Fact]
    public async Task A_merged_profile_gives_its_money_once_and_is_entered_no_more()
    {
        var old = NewLine();
        var apple = new SignIn(IdentityKind.Apple, "1") { Token = "proof of 1", Create = true };
        await old.SignIn(apple);
        await old.Call("trial/Give", Gold(5));
        var data = new Document("""{"a":1}""");
        // The two entities cover both cases of a merge. Both profiles have PrivatePlayerData,
        // where the surviving profile's document must win over the empty one, and only the old
        // profile has PaintJobData, which must come across.
        await old.Call(new WriteEntity("PrivatePlayerData", new Document("{}")));
        await old.Call(new WriteEntity("PaintJobData", data));
        Assert.True((await old.Call(new UploadFile("portraits/", "CustomPortrait_1", FileTests.Picture(1, 0)))).IsGood);
        await old.Call("CheckUploadedTexture", new { filename = "CustomPortrait_1" });
        var line = await SignIn();
        await line.Call("trial/Give", Gold(2));
        await line.Call(new WriteEntity("PrivatePlayerData", data));
        var merge = new MergeIdentity(IdentityKind.Apple, "1") { Token = "proof of 1" };
        // The same merge is sent twice, as by a client that missed the first answer. Gold is 5 + 2
        // = 7 both times; adding the old purse again would make it 12.
        foreach (var _ in new[] { 1, 2 })
        {
            var merged = (await line.Call(merge)).Read<Greeting>();
            Assert.Equal((7, 3), (merged.Currency["Gold"].Balance, merged.Statistics["dataVersion"]));
        }
        // The Apple identity now leads to the surviving profile, although its sign-in request is
        // unchanged.
        Assert.Equal(line.Line.ProfileId, (await NewLine().SignIn(apple)).Read<Session>().ProfileId);

        foreach (var type in new[] { "PrivatePlayerData", "PaintJobData" })
            Assert.Equal(data, (await line.Call(new ReadEntity(type))).Read<Entity>().Data);
        Assert.Contains("CustomPortrait_1", (await line.Call("GetCustomPortraitURLs", new { })).Text, StringComparison.Ordinal);

        // What the old session still does finds nothing there, and the line moves on to the merged profile.
        Assert.Equal(Reason.UnknownIdentity, (await line.Call(merge with { Id = "2", Token = "proof of 2" })).Reason);
        Assert.Equal(Reason.NoSession, (await old.Call("trial/Give", Gold(1))).Reason);
    }

    [Fact]
    public async Task Nobody_grows_rich_on_the_first_awards_of_many_profiles()
    {
        var rich = await SignIn();
        var merged = new List<bool>();
        for (var number = 0; number < 7; number++)
        {
            var (id, proof) = ($"{number}", $"proof of {number}");
            await NewLine().SignIn(new SignIn(IdentityKind.Apple, id) { Token = proof, Create = true });
            merged.Add((await rich.Call(new MergeIdentity(IdentityKind.Apple, id) { Token = proof })).IsGood);
            // A profile has one identity of a kind, so the Apple one is detached before the next
            // merge. Otherwise a refusal could come from that rule and not from the number of
            // merges.
            await rich.Call(new DetachIdentity(IdentityKind.Apple, id));
        }
        // Five merges into one profile succeed, and the sixth and seventh are refused.
        Assert.Equal([true, true, true, true, true, false, false], merged);
    }

    /// <summary>The one on the list is taken over by a new account, by whatever leads to it, or takes that one over.</summary>
    [Theory]
    [InlineData("disabled", IdentityKind.Email, false, Reason.AccountDisabled)]
    [InlineData("disabled", IdentityKind.Apple, false, Reason.AccountDisabled)]
    [InlineData("disabled", IdentityKind.Apple, true, Reason.AccountDisabled)]
    [InlineData("banned", IdentityKind.Email, false, Reason.IdentityOfAnotherProfile)]
    [InlineData("banned", IdentityKind.Apple, true, Reason.None)]
    public async Task Nobody_who_is_shut_out_comes_back_by_another_account(string list, IdentityKind kind, bool takesOver, int reason)
    {
        using var folder = new EditedFolder(Get<ContentFiles>());
        var (taken, taker) = (await SignIn(), await SignIn());
        // The identity is attached before the list is written, so this call comes from a profile
        // that is not yet shut out.
        Assert.True((await taken.Call(new AttachIdentity(kind, "ida@example.org") { Token = "proof of ida@example.org" })).IsGood);
        // Taker always sends the merge. With takesOver false the listed profile is the one to be
        // merged away, and with true it is the one that takes the other in.
        var id = (takesOver ? taker : taken).Line.ProfileId;
        // The banned list is a JSON array of profile ids, and the disabled list an object from
        // profile id to a cause.
        folder.Write(list, list == "banned" ? $"[\"{id}\"]" : $"{{\"{id}\":\"Cheating\"}}");
        Assert.Equal(reason, (await taker.Call(new MergeIdentity(kind, "ida@example.org") { Token = "proof of ida@example.org" })).Reason);
    }

    [Fact]
    public async Task Wrong_passwords_in_a_row_lock_an_account_for_an_hour()
    {
        var line = await SignIn();
        await line.Call(new AttachIdentity(IdentityKind.Email, "ida@example.org") { Token = Password });
        // Twelve guesses come at once, each on a line of its own, so the count must belong to the
        // account and hold under parallel calls. Exactly ten are told WrongPassword. After that
        // even the right password gets TooManyCalls, until the clock has moved an hour.
        var guesses = await Task.WhenAll(Enumerable.Range(0, 12).Select(i => NewLine().SignIn(Ida($"guess {i}"))));
        Assert.Equal(10, guesses.Count(static answer => answer.Reason == Reason.WrongPassword));
        Assert.Equal(Reason.TooManyCalls, (await NewLine().SignIn(Ida(Password))).Reason);
        Clock.Move(TimeSpan.FromHours(1));
        Assert.True((await NewLine().SignIn(Ida(Password))).IsGood);
    }

    static Record Gold(int amount) => new() { ["currencies"] = new Record { ["Gold"] = amount } };
    static SignIn Ida(string password) => new(IdentityKind.Email, "ida@example.org") { Token = password };
    /// <summary>
    /// The token follows the id, so a test gets a wrong proof by replacing Token alone.
    /// </summary>
    static AttachIdentity Attach(IdentityKind kind, string id) => new(kind, id) { Token = $"proof of {id}" };

    sealed record Greeting(
        string ProfileId, Dictionary<string, string> Identities, Dictionary<string, Coins> Currency, Dictionary<string, long> Statistics)
    {
        public string? EmailAddress { get; init; }
    }

    sealed record Coins(long Balance);
}
