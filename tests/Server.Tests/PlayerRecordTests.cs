/*
 * Tests the documents, name, picture and attributes that the server keeps for each player. The
 * tests write over one line and read back over the same one, over that of another player or after
 * a new sign-in, to see what is kept, what others see and what is refused. Versions guard the
 * documents against a device that has missed a change.
 */
namespace Brinewake.Server.Tests;

public class PlayerRecordTests : ServerTest
{
    [Fact]
    public async Task A_document_stays_the_text_that_came()
    {
        var line = await SignIn();
        var other = await SignIn();
        var read = new ReadEntity("PrivatePlayerData");
        // A document that was never written is answered with null, not with an error.
        Assert.Null((await line.Call(read)).Read<Entity>().Data);
        // The texts have odd blanks, a key that comes twice, half a surrogate pair, 1.0, 1e2 and
        // an escaped slash. Parsing and writing them anew would change them, so equality shows
        // that the text itself is kept.
        foreach (var text in new[] { """{ "b" : 1.0, "a":1e2 , "b":"\u0000\ud83d" }""", """{"a":"<ü⚓>\/","z":[ ]}""" })
        {
            Assert.True((await line.Call(new WriteEntity(read.EntityType, new Document(text)))).IsGood);
            Assert.Equal(text, (await line.Call(read)).Read<Entity>().Data?.Text);
        }
        Assert.Null((await other.Call(read)).Read<Entity>().Data);
        // Public data cannot be written by this call, and a document must be a JSON object, so a
        // list and null are refused.
        foreach (var (type, text) in new[] { ("PublicPlayerData", "{}"), ("PrivatePlayerData", "[]"), ("PrivatePlayerData", "null") })
            Assert.Equal(Reason.DamagedRequest, (await line.Call(new WriteEntity(type, new Document(text)))).Reason);
    }

    [Fact]
    public async Task Others_read_only_what_is_shared()
    {
        var line = await SignIn();
        var id = line.Line.ProfileId!;
        await line.Call(new WriteEntity("PrivatePlayerData", new Document("{}")));
        await line.Call("UpdatePublicPlayerData", new { playerData = new { p = 1 } });
        var other = await SignIn();
        // Two documents exist by now, and Single shows that the private one stays hidden.
        var seen = Assert.Single((await other.Call(new ReadSharedEntities(id))).Read<SharedEntities>().Entities);
        Assert.Equal(new Entity("PublicPlayerData") { Data = new Document("""{"p":1}""") }, seen);
        // An unknown player gives an empty list, not an error.
        Assert.Empty((await other.Call(new ReadSharedEntities("nobody"))).Read<SharedEntities>().Entities);
    }

    [Fact]
    public async Task What_somebody_has_earned_his_game_does_not_decide()
    {
        var line = await SignIn();
        const string claimed = """{"playerData":{"profile_pub":{"p_cc":"SE","p_at":{"t":10000,"url":"https://elsewhere/face.png"},"p_exp":9999999}}}""";
        await line.Call("UpdatePublicPlayerData", Json.Read(claimed)!);
        var seen = Assert.Single((await (await SignIn()).Call(new ReadSharedEntities(line.Line.ProfileId!))).Read<SharedEntities>().Entities);
        // The country and the picture's number are kept as sent, but the foreign address is
        // dropped and the claimed 9999999 becomes 0.
        Assert.Equal("""{"profile_pub":{"p_cc":"SE","p_at":{"t":10000},"p_exp":0}}""", seen.Data?.Text);
    }

    [Fact]
    public async Task A_device_that_has_missed_a_change_does_not_undo_it()
    {
        var line = await SignIn();
        await line.Call(new ChangeName("Ida"));
        var looks = new WriteEntity("PaintJobData", new Document("{}"));
        // Each write names the version it knows and gets the next one: 0 gives 1, then 1 gives 2.
        // The change of name before has not counted.
        Assert.Equal((1, 2), (await Store(looks with { DataVersion = 0 }), await Store(looks with { DataVersion = 1 })));
        Assert.Equal(Reason.DataHaveChanged, (await line.Call(looks with { DataVersion = 1, Data = new Document("""{"old":1}""") })).Reason);
        // One version covers all documents together: the blacklist was never written, yet 1 is too
        // old for it as well.
        Assert.Equal(Reason.DataHaveChanged, (await line.Call("UpdateBlacklist", new { blacklist = new { }, dataVersion = 1 })).Reason);
        // This server is a copy of yesterday's: the device knows more.
        Assert.Equal(8, await Store(looks with { DataVersion = 7 }));
        // The highest number has no next one, so it is refused before it can overflow.
        Assert.Equal(Reason.DamagedRequest, (await line.Call(looks with { DataVersion = long.MaxValue })).Reason);

        // The refused {"old":1} has left no trace, and the version is the 8 that followed 7.
        var all = (await line.Call("GetAllPlayerData", new { gameVersion = "1" })).Read<Record>();
        Assert.Equal(
            """{"PaintJobData":{"data":{}},"PlayerState":{"playerName":"Ida","statistics":{"dataVersion":8}}}""", Json.Write(all));

        async Task<long> Store(WriteEntity document) => (await line.Call(document)).Read<DataStored>().Statistics[DataStored.Version];
    }

    [Fact]
    public async Task A_name_and_a_picture_are_told_at_the_next_sign_in()
    {
        var id = AnonymousId.New();
        var line = NewLine();
        await line.SignIn(id);
        await line.Call("trial/Give", new Record { ["attributes"] = new Record { ["NOADS"] = "1", ["FAKECHAT"] = "" } });
        // Blanks around a name are cut off, while a line break inside it is refused.
        Assert.Equal("Ida", (await line.Call(new ChangeName(" Ida "))).Read<ChangeName>().PlayerName);
        Assert.Equal(Reason.DamagedRequest, (await line.Call(new ChangeName("I\nda"))).Reason);
        Assert.True((await line.Call(new ChangePicture("https://example.org/ida.png"))).IsGood);
        // Refused are plain http, an address by number, this machine, a file and a path without a
        // host.
        foreach (var address in new[] { "http://example.org/a", "https://127.0.0.1/a", "https://localhost/a", "file:///a", "/a" })
            Assert.Equal(Reason.DamagedRequest, (await line.Call(new ChangePicture(address))).Reason);
        // An attribute that the player does not have does not stop the others from being removed.
        await line.Call(new RemoveAttributes(["NOADS", "none"]));
        var known = (await NewLine().SignIn(id)).Read<Known>();
        Assert.Equal(("Ida", "https://example.org/ida.png"), (known.PlayerName, known.PictureUrl));
        // An empty value still counts as an attribute. UNLOCK_LOBBYCHAT was not given here and
        // comes from the server.
        Assert.Equal(["FAKECHAT", "UNLOCK_LOBBYCHAT"], known.Attributes.Keys);

        await line.Call("trial/Give", new Record { ["statistics"] = new Record { ["profLock"] = 1 } });
        // With profLock set the call does not fail, but answers with the name that stays.
        Assert.Equal("Ida", (await line.Call(new ChangeName("Bo"))).Read<ChangeName>().PlayerName);
    }

    sealed record Known(string PlayerName, string PictureUrl, Dictionary<string, string> Attributes);

    [Fact]
    public async Task Names_that_no_database_keeps_are_refused_at_the_door()
    {
        var line = await SignIn();
        (string Call, object Request)[] damaged =
        [
            (ReadEntity.Name, new { entityType = "\0" }),
            (ReadSharedEntities.Name, new { profileId = "\0" }),
            (JoinRoom.Name, new { gameVersion = "V", room = "\0" }),
            (RemoveAttributes.Name, new { attributes = new string?[] { null } }),
        ];
        // The name of the call is compared too, only so that a failure shows which one it was.
        foreach (var (call, request) in damaged)
            Assert.Equal((call, Reason.DamagedRequest), (call, (await line.Call(call, request)).Reason));
    }
}
