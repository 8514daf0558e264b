/*
 * Plays the server's side of the player's data to check how the game joins it with its own. LogIn
 * restarts the game, has it take up what others changed and then upload. AnswerAll works through
 * the open questions, and Answer returns kept for a download or replaces one document in it for an
 * upload. OnAnotherDevice changes kept directly, as if a second device had sent something. The
 * field version is the number both sides compare, so it has to move with each such change.
 */
namespace Quarvel.Corvane.Tests.Backend;

/// <summary>The player's data here and on the server. The test keeps what goes up, as a server does.</summary>
public sealed class KeepingTests : GameTest
{
    readonly PlayedServer server = new() { AsksForData = true };
    /// <summary>
    /// Holds the documents by name, each as a record with its content under "data".
    /// </summary>
    readonly Record kept = [];
    /// <summary>
    /// Goes up with each accepted upload and each change from another device. Some tests set it by
    /// hand to play a server that has gone back or knows nothing.
    /// </summary>
    long version;
    int refusals;

    public KeepingTests() : base(showsContent: false) { }

    [Fact]
    public void What_two_devices_have_won_while_they_were_apart_adds_up()
    {
        Win(100);
        LogIn("p1");
        Assert.Equal(["Blacklist", "PaintJobData", "PrivatePlayerData", "PublicPlayerData"], kept.Keys.Order());
        // Nothing has changed since the first login, so the second must send nothing.
        Assert.False(LogIn("p1"));

        Win(20);
        OnAnotherDevice(static profile => profile["p_exp"] = 150L);
        Assert.True(LogIn("p1"));
        // Both sides agreed on 100. This device then won 20 and the other 50, so 100 + 20 + 50 =
        // 170. Taking the higher sum would give 150, adding both sums 270.
        Assert.Equal((170, 170L), (Profile.Instance.ExperiencePoints, PublicProfile()["p_exp"]));
        Assert.False(LogIn("p1"));
    }

    /// <summary>The server has none at first, and gets those of another device while this one has yet to send its own.</summary>
    [Fact]
    public void First_medals_of_two_devices_come_together()
    {
        LogIn("p1");
        Profile.UpdateMedals([new Medal(MedalType.Sharpshooter)]);
        Step();
        OnAnotherDevice(static profile => profile["p_exp"] = 50L);
        // CatchUp does not ask for an upload as LogIn does, so this device's medal is still to be
        // sent when the other's list appears on the server.
        CatchUp("p1");
        OnAnotherDevice(static profile => profile["medals"] = new List<object?> { new Medal(MedalType.SixthSense).ToDictionary() });
        LogIn("p1");
        Assert.Equal(2, Profile.Instance.Medals.Count);
        Assert.Equal(2, Json.AsList(PublicProfile()["medals"]).Count);
    }

    /// <summary>
    /// The copy to which the server returns is older than what both devices have agreed on. This one hears of it before or after the other
    /// has sent its own again, with what it has won since.
    /// </summary>
    [Theory]
    [InlineData(60, 100)]
    [InlineData(130, 130)]
    public void After_the_server_has_returned_to_an_older_copy_nothing_is_lost_and_nothing_counts_twice(long kept, long expected)
    {
        // The parameter kept is the experience the other device sends in the end and hides the
        // field of that name. With 60 the 100 won here must survive, and with 130 the result is
        // 130, not a sum of both.
        Win(100);
        LogIn("p1");
        var known = version;
        OnAnotherDevice(static profile => profile["p_exp"] = 60L);
        // Falls below the number this device already knows, which is how it can tell that the
        // server holds an older copy.
        version = 1;
        CatchUp("p1");
        OnAnotherDevice(profile => profile["p_exp"] = kept);
        // Replaces the count OnAnotherDevice has just made, so that the server is ahead of the
        // known number again.
        version = known + 2;
        LogIn("p1");
        Assert.Equal((expected, expected), (Profile.Instance.ExperiencePoints, PublicProfile()["p_exp"]));
    }

    [Fact]
    public void What_another_device_changes_while_an_older_copy_is_on_its_way_is_fetched_too()
    {
        Win(10);
        LogIn("p1");
        ChangeElsewhere(50);
        Step();
        // Written out before the next change, so this text still holds 50 and its version while
        // the server moves on to 70.
        var old = Json.Write(Answer(server.Asked));
        ChangeElsewhere(70);
        server.Tell(old);
        // The notice about 70 came while the download with 50 was open. The game must remember it
        // and ask once more, and AnswerAll answers that second download.
        Step(2);
        AnswerAll();
        Assert.Equal(70, Profile.Instance.ExperiencePoints);

        void ChangeElsewhere(long experience)
        {
            OnAnotherDevice(profile => profile["p_exp"] = experience);
            // Sent after OnAnotherDevice has raised version, so the notice carries the new number.
            server.Notify(NoticeKind.Data, DataStored.As(version));
        }
    }

    [Fact]
    public void No_account_gets_what_belongs_to_another()
    {
        Win(100);
        LogIn("p1");
        // These 20 and the three things below are not uploaded under p1, so they are what could
        // slip into the next account.
        Win(20);
        BlueprintBonus.SetBonus();
        OfflineLeaderboardHandler.StoreOfflineScore(90, LeaderboardType.Singleplayer);
        FoundBlueprints.Add(3);
        // An empty server at version 0 stands for an account that has never sent anything.
        kept.Clear();
        version = 0;
        BAASManager.Instance.ForgetAccount();
        LogIn("p2");
        Assert.Equal((0, 0L, "p2"), (Profile.Instance.ExperiencePoints, PublicProfile()["p_exp"], BAASManager.RegisteredBAASId));
        Assert.Equal((false, false, 0), (BlueprintBonus.IsBonusActive, OfflineLeaderboardHandler.HasOfflineScores, FoundBlueprints.Count));
        Assert.Equal("3", MatchCalls.FindNext("p1")!.Request[Finds.AmountKey]); // they wait for whoever has found them
    }

    /// <summary>Empty as they are then, they must not take the place of what the server has.</summary>
    [Theory]
    [InlineData("blueprints")]
    [InlineData("fleetSetupList_classic")]
    [InlineData("medals")]
    [InlineData("Statistics_2_1")]
    [InlineData("keptPublicPlayerData")]
    [InlineData("preferences.json")]
    public void Damaged_documents_come_back_from_the_server_with_what_was_won_since(string document)
    {
        Profile.SetFleetSetupList([new FleetSetup(FleetSetup.ClassicDefault()) { Title = "Trap" }], FleetSetupType.Classic);
        Earn(40);
        LogIn("p1");
        Spoil(document);
        RestartProcess();
        // Touches the profile before a server is connected, so the game first has to get along
        // with the damage alone.
        _ = Profile.Instance;
        GameScenes.Connect(server).Init(null, static () => { });
        server.Refuse(Reason.NoAnswer);
        Step(seconds: 21);
        Earn(5);
        StoredDocument.HasUntoldDamage = false;
        // The second try goes unanswered as well, so the 5 points are earned before anything could
        // come back from the server.
        server.Refuse(Reason.NoAnswer);
        Step();

        LogIn("p1");
        // 40 points were on the server before the damage and 5 came after it, so each count must
        // be 45. Only 5 would mean the server's part was lost, only 40 the new part.
        Assert.Equal((45, 45, 45L), (Count(), Profile.Instance.Statistics.QuickMatch.Hits, Profile.Instance.ExperiencePoints));
        Assert.Equal("Trap", Profile.GetFleetSetupList(FleetSetupType.Classic).Single().Title);
        // Earn gives one medal a call, whatever the points, and was called twice.
        Assert.Equal(2, Profile.Instance.Medals.Get(MedalType.Sharpshooter)!.Count);
        Assert.False(LogIn("p1"));
        Assert.Equal(45L, PublicProfile()["p_exp"]);

        static int Count() => Profile.GetBlueprint(UnitType.Cruiser, FleetType.German, 0)!.CurrentAmount;
    }

    [Fact]
    public void What_had_not_gone_up_yet_outlives_the_damage()
    {
        Earn(40);
        LogIn("p1");
        Earn(5);
        // The last 5 are not on the server yet. With a copy left on this device they can still be
        // found, so the result is 45 and not 40.
        Spoil("blueprints", hasCopy: true);
        LogIn("p1");
        Assert.Equal(45, Profile.GetBlueprint(UnitType.Cruiser, FleetType.German, 0)!.CurrentAmount);
        StoredDocument.HasUntoldDamage = false;
    }

    [Fact]
    public void An_unreadable_download_holds_up_no_start_and_comes_again()
    {
        // Higher than the 0 of a fresh game, so the login leads to a download.
        version = 3;
        var isDone = false;
        GameScenes.Connect(server).Init(null, () => isDone = true);
        server.Tell("""{"profileId":"p1","statistics":{"dataVersion":3}}""");
        Step();
        Assert.False(isDone);
        // Every question gets a page instead of data, until the game stops asking.
        while (server.AwaitsAnswer)
        {
            server.Reply(new Answer(200, Reason.None, "<html>"));
            Step();
        }
        ExpectError("not readable");
        // The start is finished, but version and account stay unset. Had version 3 been noted, the
        // next login would see no reason to download again.
        Assert.Equal((true, 0, null), (isDone, BAASManager.LocalDataVersion, BAASManager.RegisteredBAASId));

        LogIn("p1");
        Assert.Equal("p1", BAASManager.RegisteredBAASId);
    }

    [Fact]
    public void What_the_server_refuses_holds_up_nothing_else()
    {
        Profile.SetDisplayName("Ida");
        Step();
        LogIn("p1");
        Assert.Equal(4, kept.Count);
        // AnswerAll refuses a name whenever it is sent. One refusal shows that the game did not
        // repeat it while the four documents went up.
        Assert.Equal(1, refusals);
        BAASManager.Instance.UploadPublicData();
        Step();
        // The refused name is not sent again as long as it stays the same. A new one is worth a
        // new question, as the last lines show.
        Assert.False(server.AwaitsAnswer);
        Profile.SetDisplayName("Bo");
        BAASManager.Instance.UploadPublicData();
        Step();
        Assert.Equal("Bo", server.Asked["playerName"]);
    }

    void Win(int experience)
    {
        Profile.Data.ExperiencePoints += experience;
        Profile.Instance.Init();
        Step();
    }

    /// <summary>
    /// Puts "{" in place of a document, which cannot be read as JSON. The second save, with a
    /// changed value, sees to it that no earlier copy with the good text is left, and hasCopy
    /// leaves it out. For preferences.json the file itself is damaged instead.
    /// </summary>
    void Spoil(string document, bool hasCopy = false)
    {
        if (document != "preferences.json")
            PlayerPrefsWrapper.SetString(document, "{");
        PlayerPrefsWrapper.Save();
        if (!hasCopy)
        {
            PlayerPrefsWrapper.SetBool("next", true);
            PlayerPrefsWrapper.Save();
        }
        if (document != "preferences.json")
            return;
        var path = Path.Combine(DataFolder, document);
        File.WriteAllLines(path, File.ReadLines(path).Where(static line => !line.Contains("\"s:blueprints\"", StringComparison.Ordinal)).SkipLast(1));
        // With the earlier file gone, only the server can give the data back.
        File.Delete(Path.Combine(DataFolder, "preferences.earlier.json"));
    }

    void Earn(int points)
    {
        // The same points go to blueprints, statistics and experience, so a test can compare three
        // separately kept counts with one number.
        Profile.UpdateBlueprint(new Blueprint(UnitType.Cruiser, FleetType.German), points);
        Profile.UpdateMedals([new Medal(MedalType.Sharpshooter)]);
        Profile.Instance.Statistics.QuickMatch.Hits += points;
        Profile.Instance.Statistics.Save();
        Win(points);
    }

    /// <summary>
    /// Needs an upload beforehand, as kept has no such document until then. OnAnotherDevice writes
    /// into the returned record, so it has to be the kept one itself.
    /// </summary>
    Record PublicProfile() => Json.AsRecord(Json.AsRecord(Json.AsRecord(kept["PublicPlayerData"])["data"])["profile_pub"]);

    void OnAnotherDevice(Action<Record> change)
    {
        change(PublicProfile());
        version++;
    }

    /// <summary>Starts the game and lets it bring both sides together. Tells whether something went up.</summary>
    bool LogIn(string account)
    {
        // Comes before the upload so that what goes up is already joined with the changes of
        // others. Uploads made during CatchUp do not count in the result, which tells only of
        // those after it.
        CatchUp(account);
        BAASManager.Instance.UploadPublicData();
        Step();
        return AnswerAll();
    }

    /// <summary>Starts the game, which first takes up what others have changed.</summary>
    void CatchUp(string account)
    {
        RestartProcess();
        GameScenes.Connect(server).Init(null, static () => { });
        // The login tells only the number. The game compares it with its own and asks for the data
        // in a question of its own.
        server.Tell(Json.Write(new Record { ["profileId"] = account, ["statistics"] = new Record { ["dataVersion"] = version } }));
        Step();
        AnswerAll();
    }

    bool AnswerAll()
    {
        var hasSent = false;
        while (server.AwaitsAnswer)
        {
            // A question with gameVersion is a download, and whatever lacks it counts as sent,
            // even a name that is then refused.
            hasSent |= !server.Asked.ContainsKey("gameVersion");
            if (server.Asked.ContainsKey("playerName"))
            {
                server.Refuse(Reason.NameTaken);
                refusals++;
            }
            else
                server.Tell(Json.Write(Answer(server.Asked)));
            // Gives the game time to use the answer and put its next question, which the loop then
            // finds.
            Step(2);
        }
        return hasSent;
    }

    Record Answer(Record asked)
    {
        // A download gets the whole of kept together with the number it belongs to.
        if (asked.ContainsKey("gameVersion"))
            return new Record(kept) { ["PlayerState"] = new Record { ["statistics"] = new Record { ["dataVersion"] = version } } };
        // An upload must build on the server's present state. A game that sent with an older
        // number would overwrite what it has not seen.
        Assert.Equal(version, asked["dataVersion"]);
        var (name, data) = asked switch
        {
            _ when asked.TryGetValue("playerData", out var shown) => ("PublicPlayerData", shown),
            _ when asked.TryGetValue("blacklist", out var blocked) => ("Blacklist", blocked),
            _ => ((string)asked["entityType"]!, asked["data"]),
        };
        kept[name] = new Record { ["data"] = data };
        // The answer carries the raised number, so the game knows its own upload and need not
        // fetch it back.
        return new Record { ["statistics"] = new Record { ["dataVersion"] = ++version } };
    }
}
