/*
 * Checks the JSON and dictionary forms in which players, replays, loot, rules, turns, titles and
 * portraits are stored or exchanged. A text is parsed into a record, a data object is built from
 * it, and the object is either inspected or written out again and compared letter by letter. The
 * expected texts fix key names, key order and whether a number travels as a number or as text, so
 * changing one of them changes the format. Damaged input has to end in an exception that
 * Json.IsDamage recognises, and an import that fails must leave the earlier state as it was.
 */
using System.Numerics;

namespace Quarvel.Corvane.Tests.Battle;

public sealed class RecordTests : GameTest
{
    /// <summary>
    /// Meant for texts with an object at the top level; a list, for instance, fails the cast.
    /// </summary>
    static Record Read(string text) => (Record)Json.Read(text)!;

    [Fact]
    public void A_player_is_written_to_the_letter_and_read_back_whole()
    {
        var player = new HumanPlayerData
        {
            Name = "Ada", CountryFlag = "DE", EmblemId = 7, Laurel = LaurelType.Champion, HitMarker = HitMarkerData.CreateDefaultData(), Id = "12AB",
            ExperiencePoints = 1250,
            PreferredRoundLength = 20, ShortStatistics = new() { ["gw"] = 4L, ["rwr"] = "3" }, BattleRating = 0, UserRole = 2, HideFleetSetup = true,
            HonorFinishedGames = 5,
            ChatType = ChatType.NoChat, AppVersion = "3.1.0",
        };
        // The kinds differ from key to key: xp, prlngth, usrrl and battleRating are texts, d_e and
        // h_fg are numbers, wf is a boolean and hideFS is 1. The keys avtr, lc, wf and h_s appear
        // although the initializer above sets none of them.
        Assert.Equal(
            """{"n":"Ada","cntry":"DE","d_e":7,"d_l":1,"avtr":{"t":1},"hitmrkr":{"id":0,"aCid":0,"iaCid":14},"id":"12AB","xp":"1250","prlngth":"20","stats":{"gw":4,"rwr":"3"},"lc":"en","ct":2,"wf":true,"av":"3.1.0","usrrl":"2","hideFS":1,"h_s":0,"h_fg":5,"battleRating":"0"}""",
            player.ToJson());
        // Added only now, so that the expected text above stays free of the fleet and the
        // championship counts.
        player.FleetSetup = FleetSetup.RussianDefault();
        player.ChampionshipStats = new ChampionshipStats(new() { ["cqmwT1"] = 2L });
        var read = new HumanPlayerData(Read(player.ToJson()));
        // Writing, reading and writing again has to give the same text. The fleet is also compared
        // by its own JSON, so a loss inside it shows up separately.
        Assert.Equal(player.ToJson(), read.ToJson());
        Assert.Equal(player.FleetSetup.JsonData, read.FleetSetup!.JsonData);
        Assert.Equal(
            (true, 1250, 2),
            (read.IsOnFire, read.ExperiencePoints,
                read.ChampionshipStats!.GetCount(LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly, 1)));
    }

    [Fact]
    public void Older_records_are_read_too()
    {
        // The country comes from cc, since cntry is missing. Where et and d_e disagree, the 7 of
        // d_e wins over the 5. HideFleetSetup is true here with a hideFS of 0, and a record
        // without av counts as version 2.0.0.
        var player = new HumanPlayerData(Read(
            """{"cc":"FR","et":5,"d_e":7,"at":3,"hideFS":0,"fs":{"li_u":[],"fst":"3"},"qmTitles":[10005,"4"],"rg":3,"rgscore":10}"""));
        Assert.Equal(
            ("FR", 7, AvatarType.Avatar2, true, "2.0.0"),
            (player.CountryFlag, player.EmblemId, player.Avatar!.AvatarType, player.HideFleetSetup, player.AppVersion));
        // A missing battle rating becomes -1, which keeps it apart from a real rating of 0, as the
        // player above has. An fst given as text is read like a number.
        Assert.Equal((FleetSetupType.Russian, 3, -1), (player.FleetSetup!.FleetSetupType, player.CurrentRatedGamesAverageScore, player.BattleRating));
        // Titles may be mixed, numbers beside texts, and keep their order.
        Assert.Equal([10005, 4], player.QuickMatchTitles.Select(static title => title.Id));
        Assert.Equal(("9", "Eve"), (Friend.Id, Friend.Name));
        // The type of the exception is left open; what counts is that Json.IsDamage accepts it.
        // The three cases are a word in place of a number, a zpd_fs that cannot be read, and a
        // statistic that is not a number.
        Assert.True(Json.IsDamage(Assert.ThrowsAny<Exception>(() => new HumanPlayerData(Read("""{"xp":"lots"}""")))));
        Assert.True(Json.IsDamage(Assert.ThrowsAny<Exception>(() => new HumanPlayerData(Read("""{"zpd_fs":"AAAA"}""")))));
        Assert.True(Json.IsDamage(Assert.ThrowsAny<Exception>(() => new HumanPlayerData(Read("""{"stats":{"gw":"NaN"}}""")))));
    }

    /// <summary>
    /// A friend's record wraps the player's data. The outer playerName wins over the n inside, so
    /// the name is Eve and not Old. A new object is built at each access.
    /// </summary>
    static HumanPlayerData Friend => new(Read("""{"summaryFriendData":{"n":"Old"},"playerId":"9","playerName":"Eve"}"""));

    [Fact]
    public void A_match_is_recorded_shot_by_shot()
    {
        var board = Grid.Create(null, 2);
        var replay = new Replay
        {
            FleetSetupType = FleetSetupType.Standard, RuleType = RuleType.Streak, GameType = GameType.SinglePlayer, RuleExtensionKeepDistance = true,
        };
        // The marks have to be on the tiles before the shots are added, since the recorded shot
        // takes them over from its tile.
        board.Tiles[25].ReplaySpecialTile = ReplaySpecialTile.Blueprint;
        board.Tiles[90].ReplayShotType = ReplayShotType.AiTurnTimeOut;
        // A tile's index is row times ten plus column: 24 is x 4, y 2, and 90 is x 0, y 9.
        foreach (var (tile, player, turn) in new[] { (24, 1, 1), (25, 1, 1), (90, 2, 1), (3, 1, 2) })
            replay.AddShot(board.Tiles[tile], player, turn);
        // The marks stt and st are written only where a tile has one, so the first shot consists
        // of its place alone. A player without shots in a turn still gets an empty list.
        const string turns = """{"1":{"p1Shots":[{"x":4,"y":2},{"stt":1,"x":5,"y":2}],"p2Shots":[{"st":2,"x":0,"y":9}]},"2":{"p1Shots":[{"x":3,"y":0}],"p2Shots":[]}}""";
        Assert.Equal($$"""{"pld_1":null,"pld_2":null,"fst":1,"rt":1,"gameType":{{(int)GameType.SinglePlayer}},"rx_kd":true,"tns":{{turns}}}""", Json.Write(replay.ToDictionary()));
        Assert.Equal((GameOverResult.Win, GameOverResult.Loss), (replay.Player1GameOverResult, replay.Player2GameOverResult));

        // Another accepted form: everything lies inside replayData, the distance rule is 1 instead
        // of true, and the shots of a turn may be null. The turns are out of order on purpose.
        var wrapped = Read("""{"replayData":{"pld_1":{"n":"Ada"},"pld_2":{"id":"1"},"rx_kd":1,"tns":{"10":{"p1Shots":null,"p2Shots":[]},"2":{"p1Shots":[],"p2Shots":[]},"1":{"p1Shots":[],"p2Shots":[]}}}}""");
        var read = new Replay(wrapped) { IsReadOnly = true };
        // A read-only replay ignores the new shot without an exception, as the empty list for turn
        // 1 shows below.
        read.AddShot(board.Tiles[0], 1, 1);
        // The turn keys are texts but are sorted as numbers; sorted as texts, 10 would come before
        // 2.
        Assert.Equal([1, 2, 10], read.Turns.Select(static turn => turn.Turn));
        Assert.Empty(read.Turns[0].Player1Shots);
        // Player data with an id becomes a human player; the first entry, which has only a name,
        // does not.
        Assert.Equal((false, true), (read.Player1Data is HumanPlayerData, read.Player2Data is HumanPlayerData));
    }

    [Fact]
    public void Loot_travels_with_its_place()
    {
        var loot = new Loot(new Vector2(4, 9), 2, UnitType.Cruiser, FleetType.UK, LootType.FUF) { Tier = 1 };
        Assert.Equal("""{"pos":{"x":4,"y":9},"amt":2,"ut":2,"ft":3,"lt":1,"tier":1}""", Json.Write(loot.ToDictionary()));
        // A ut of 600 marks a universal blueprint, not a type of ship. The unit type then reads as
        // Battleship, and the missing lt becomes Grid.
        var universal = new Loot(Read("""{"pos":{"x":4,"y":9},"amt":"2","ut":"600","ft":0}"""));
        Assert.Equal(
            (true, UnitType.Battleship, LootType.Grid, new Vector2(4, 9)),
            (universal.IsUniversalBlueprint, universal.UnitType, universal.LootType, universal.Position));
        // The 600 has to survive the round trip as text, or the blueprint would turn into one for
        // battleships. The amount, read as text, is written as a number, and the missing lt and
        // tier are filled with 0.
        Assert.Equal("""{"pos":{"x":4,"y":9},"amt":2,"ut":"600","ft":0,"lt":0,"tier":0}""", Json.Write(universal.ToDictionary()));
        Assert.Equal("""{"x":4,"y":9,"t":1}""", Json.Write(new List<Loot> { loot }.ToLootDataList()[0].ToDictionary()));
        Assert.Equal(84, Loot.GetAvailableLootList([]).Count);
    }

    [Fact]
    public void Rules_travel_in_two_forms()
    {
        var rules = new GameRules(Read("""{"rt":"3","fst":2,"rx_kd":1}"""));
        // The short form uses numbers and writes the distance rule as 1; the readable form uses
        // words and a boolean. Neither mentions a difficulty when none was given.
        Assert.Equal("""{"rt":3,"fst":2,"rx_kd":1}""", Json.Write(rules.ToDictionary()));
        Assert.Equal("""{"ruleType":"chain","fleetSetupType":"classic","keepDistance":true}""", Json.Write(rules.ToReadableDictionary()));
        // Reading is more generous than writing: ChainFire is understood beside chain, and normal
        // stands for Medium. Without a keepDistance entry the rule is off.
        var readable = new GameRules(Read("""{"ruleType":"ChainFire","difficulty":"normal","fleetSetupType":"russian"}"""));
        Assert.Equal(
            (RuleType.Chain, Difficulty.Medium, FleetSetupType.Russian, false),
            (readable.RuleType, readable.Difficulty, readable.FleetSetupType, readable.KeepDistance));
        // Rules built without a record take their values from the profile, where the Russian fleet
        // brings the distance rule with it.
        Profile.SetCurrentFleetSetupType(FleetSetupType.Russian);
        Assert.True(new GameRules().KeepDistance);
    }

    [Fact]
    public void Everything_that_can_be_chosen_has_a_name_and_a_description()
    {
        // Skipping the first value leaves out None. The sum is 3 fleets plus, for both kinds of
        // text, 9 rules and 3 difficulties: 3 + 2 * 12 = 27. Two equal texts would lower the
        // distinct count, so a new rule, fleet or difficulty needs its own texts and a new total.
        List<string> texts = [.. Enum.GetValues<FleetSetupType>().Skip(1).Select(static fleet => LocalizeHelper.Localize(fleet))];
        foreach (var kind in Enum.GetValues<LocalizeType>())
        {
            texts.AddRange(Enum.GetValues<RuleType>().Skip(1).Select(rule => LocalizeHelper.Localize(rule, kind)));
            texts.AddRange(new[] { Difficulty.Easy, Difficulty.Medium, Difficulty.Hard }.Select(level => LocalizeHelper.Localize(level, kind)));
        }
        Assert.Equal(27, texts.Distinct().Count());
        Assert.DoesNotContain(Said, static line => line.StartsWith("There is no text", StringComparison.Ordinal));
    }

    /// <summary>
    /// The slot is the number after the underscore in the file name; a name without one gives slot
    /// 0.
    /// </summary>
    [Theory]
    [InlineData("""{"downloadUrl":"a/b","cloudFilename":"CustomPortrait_3"}""", 3)]
    [InlineData("""{"downloadUrl":"a/b","cloudFilename":"portrait"}""", 0)]
    public void An_uploaded_portrait_names_its_slot(string text, int slot)
    {
        var portrait = new CustomPortraitData(Forms.Read<GetCustomPortraitUrls.Portrait>(text));
        Assert.Equal(("a/b", slot), (portrait.URL, portrait.Id));
    }

    [Fact]
    public void A_hosts_match_is_taken_over_whole_or_not_at_all()
    {
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.MultiPlayerWifi, RuleType.Streak, FleetSetupType.Standard);
        var before = setup.ExportGameDataToJSON();
        // Each text starts with a valid rt and distance rule and ends with one damaged part. For
        // the first case this means that rt occurs twice and the later 77 has to be noticed. The
        // others are an unknown fleet type, a word as fleet type, unreadable experience and a
        // fleet without its ships.
        foreach (var damaged in new[] { "\"rt\":77", "\"fst\":9", "\"fst\":\"all\"", "\"pld_2\":{\"xp\":\"lots\"}", "\"pld_1\":{\"fs\":{\"fst\":\"1\"}}" })
            Assert.True(Json.IsDamage(Assert.ThrowsAny<Exception>(() => setup.ImportGameData(Read($$"""{"rt":4,"rx_kd":1,"gs_nws":3,{{damaged}}}"""), isHost: false))));
        // Each failed import carried the distance rule, so the false here shows that the profile
        // too is changed only after the whole text has been read.
        Assert.Equal((before, false), (setup.ExportGameDataToJSON(), Profile.Instance.CurrentRuleSetExtensionKeepDistanceEnabled));

        // The host is player 1, so on the guest's side player 2, Eve, becomes the own player. The
        // round length of 900 is cut to 30, and the fleet type is passed on to the profile.
        setup.ImportGameData(Read("""{"rt":4,"fst":2,"rx_kd":1,"gs_nws":3,"pld_1":{"n":"Ada","prlngth":"900"},"pld_2":{"n":"Eve"}}"""), isHost: false);
        Assert.Equal(
            (RuleType.Salvo, FleetSetupType.Classic, true, FleetSetupType.Classic),
            (setup.RuleType, setup.FleetSetupType, setup.RuleSetExtensionKeepDistance, Profile.Instance.CurrentFleetSetupType));
        Assert.Equal(
            ("Eve", "Ada", 30), (setup.MyPlayerData!.Name, setup.OpponentPlayerData!.Name, ((HumanPlayerData)setup.OpponentPlayerData).PreferredRoundLength));
    }

    /// <summary>The server's room reads nothing else of it, and holds that the player who returns knows his match.</summary>
    [Fact]
    public void A_match_is_taken_up_by_its_ships_and_shots_whatever_else_is_said_of_them()
    {
        var fleet = Read(FleetSetup.StandardDefault().JsonData);
        // An entry of an unexpected kind, which must not keep the ships from being read.
        fleet["w"] = new Record();
        var (player, board) = (new Record { ["fs"] = fleet }, new Record());
        // Both players and both boards share the same records, because only the fleet and the rule
        // data matter here. The s inside rsDat is the key under which a rule set saves its
        // remaining shots.
        var match = GameSnapshot.OfBoards(new()
        {
            ["plid"] = 1L, ["gst"] = 13L, ["rtpe"] = 4L, ["gtpe"] = (long)GameType.MultiPlayerBattleRatingMatch, ["fstpe"] = 1L,
            ["gd1"] = board, ["gd2"] = board, ["pd1"] = player, ["pd2"] = player, ["rsDat"] = new Record { ["s"] = "1" },
        });
        Assert.Equal((6, "1"), (match.PlayerData1.FleetSetup!.ListUnits.Count, match.RuleSetData?["s"]));
    }

    [Fact]
    public void Turns_of_a_match_by_mail_are_sorted()
    {
        var turn = new TurnData(Read("""{"shots":[{"x":1,"y":"2"}],"t":"4","p":2}"""));
        // Coordinates are written as numbers, turn and player as texts, whichever form they were
        // read in.
        Assert.Equal("""{"shots":[{"x":1,"y":2}],"t":"4","p":"2"}""", Json.Write(turn.ToDictionary()));
        // Order without a key relies on TurnData's own comparison, which goes by the turn number.
        Assert.Equal([1, 2, 4], new[] { turn, new TurnData { Turn = 1 }, new TurnData { Turn = 2 } }.Order().Select(static other => other.Turn));
    }

    [Fact]
    public void Championships_are_read_from_the_server_and_kept_short()
    {
        var stats = new ChampionshipStats();
        // The server's long keys are turned into the short ones used for storing, and counts may
        // arrive as texts. The entry for champSpWeeklyT10 is not kept.
        stats.FromBaasDictionary(Read("""{"champQmWeeklyT1":2,"brChampionshipT9":"1","eliminationWinsP8":3,"champSpWeeklyT10":5}"""));
        Assert.Equal("""{"cqmwT1":2,"cbrcT9":1,"elimp8":3}""", Json.Write(stats.ToDictionary()));
        Assert.Equal(
            [(9, 1)], stats.GetMedals(LeaderboardType.None, LeaderboardChampionshipType.Championship)
            .Select(static medal => (medal.Tier, medal.Count)));
        // A server key ending in P8 is reported as tier 3; the second 3 is the number of wins.
        Assert.Equal((3, 3), (stats.GetEliminationMatchMedals().Single().Tier, stats.GetEliminationMatchMedals().Single().Count));
        // A known board without medals gives an empty list, whereas the combinations below are
        // refused with an exception.
        Assert.Empty(stats.GetMedals(LeaderboardType.BattleRatedMatch, LeaderboardChampionshipType.Weekly));
        Assert.Equal("championshipType", Refused(LeaderboardType.Quickmatch, LeaderboardChampionshipType.Qualification));
        Assert.Equal("leaderboardType", Refused(LeaderboardType.Social, LeaderboardChampionshipType.Weekly));

        // Returns the name of the argument that was refused. A quick match has no qualification,
        // so the type is to blame; for the social board it is the board itself.
        string? Refused(LeaderboardType board, LeaderboardChampionshipType type) =>
            Assert.Throws<ArgumentOutOfRangeException>(() => stats.GetCount(board, type, 1)).ParamName;
    }

    /// <summary>
    /// The last four digits count months from April 2021: 20009 is nine months later, January 2022.
    /// A number of 0 is no title.
    /// </summary>
    [Theory]
    [InlineData(0, "None", "NA")]
    [InlineData(10000, "Champion April 2021", "April 2021")]
    [InlineData(20009, "Champion January 2022", "January 2022")]
    public void A_titles_number_tells_its_month(int id, string title, string date) =>
        Assert.Equal((title, date), (new AwardedTitle(id).LocalizedTitle(), new AwardedTitle(id).GetDate()));

    /// <summary>
    /// A season takes two numbers here, 30013 for winter and 30015 for spring, so a full year takes
    /// eight and 30021 is the next winter. Below 30000 there is no rated title.
    /// </summary>
    [Theory]
    [InlineData(29999, "NA")]
    [InlineData(30000, "Year 2025")]
    [InlineData(30013, "Winter 2026")]
    [InlineData(30015, "Spring 2026")]
    [InlineData(30021, "Winter 2027")]
    public void A_rated_titles_number_tells_its_season(int id, string season) =>
        Assert.Equal(season, new AwardedTitle(id).GetBattleRatedChampionShipTitle());

    [Fact]
    public void Portraits_are_named_offered_and_described()
    {
        Assert.Equal("""{"t":10000,"id":2,"url":"a/b"}""", Json.Write(new Avatar(AvatarType.CustomPortrait, "a/b", 2).ToDictionary()));
        // An avatar without a portrait has no short code, hence null and not an empty text.
        Assert.Equal(("custom_2_a/b", null), (new Avatar(AvatarType.CustomPortrait, "a/b", 2).GetShortCode(), new Avatar().GetShortCode()));
        Assert.Equal((200, 200), (Avatar.DefaultList.Count, Avatar.AIAvatarsSelection.Count));
        // The computer players' list has an order of its own: the default portrait leads, and the
        // second comic portrait stands before the first.
        Assert.Equal(
            [AvatarType.PortraitAIDefault, AvatarType.PortraitComic_2, AvatarType.PortraitComic_1, AvatarType.PortraitPerson_1],
            Avatar.AIAvatarsSelection.Take(4).Select(static portrait => portrait.AvatarType));
    }

    /// <summary>
    /// Most picture names cannot be computed from the number, so the cases sample different ranges
    /// of it; 4711 ends at Avatar3.
    /// </summary>
    [Theory]
    [InlineData(69, "port_hero_1")]
    [InlineData(133, "port_heroine_9")]
    [InlineData(201, "deutsch")]
    [InlineData(502, "port_Dog_Admiral")]
    [InlineData(608, "port_Metal_Admiral")]
    [InlineData(1002, "CountryFrance_3")]
    [InlineData(4711, "Avatar3")]
    public void Each_portrait_has_its_picture(int type, string name)
    {
        var picture = new PixelImage(new Bitmap(1, 1));
        // The picture is registered under the expected name alone, so getting this very object
        // back proves which path was asked for. The callback has to run before SetAvatar returns,
        // as no step follows.
        Host.Assets.Register<Image>("Textures/Avatars/" + name, () => picture);
        Image? shown = null;
        new Avatar((AvatarType)type).SetAvatar(image => shown = image);
        Assert.Same(picture, shown);
    }
}
