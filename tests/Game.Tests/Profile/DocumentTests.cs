namespace Quarvel.Corvane.Tests.Profiles;

/// <summary>The profile as the server keeps it for other devices and for other players.</summary>
public sealed class DocumentTests : GameTest
{
    static Profile Player => Profile.Instance;

    [Fact]
    public void Another_device_makes_the_same_player_of_what_the_server_keeps()
    {
        var newcomer = Kept();
        Profile.Data.ExperiencePoints = 5_000_000_000;
        Profile.SetCountryFlag("NO");
        Profile.SetActiveAvatar(new Avatar(AvatarType.PortraitComic_2));
        Profile.SetActiveFrame(new Frame(7));
        Profile.SetActiveEmblem(3);
        Profile.SetActiveAwardedTitle(new AwardedTitle(10003));
        Profile.SetCurrentRuleType(RuleType.Salvo);
        Profile.SetCurrentDifficulty(Difficulty.Hard);
        Player.Medals.Add(new Medal(MedalType.VictoryMedal, 4));
        var fleet = new FleetSetup(FleetSetup.DefaultFleetSetup(FleetSetupType.Russian)) { Title = "Wolves" };
        Profile.SetFleetSetupList([fleet], FleetSetupType.Russian);
        fleet.ListUnits[0]["ft"] = (long)FleetType.US;
        Profile.SetCurrentFleetSetup(fleet);
        Career(won: 3);
        UserFlags.HasAdsRemoved = true;
        Player.Init();
        var kept = Kept();

        Profile.Forget();
        Assert.Equal(newcomer, Kept());
        Career(won: 1);
        Profile.FromBAASData(Json.AsRecord(Json.Read(kept)));
        RestartProcess();
        Assert.Equal(kept, Kept());
        Assert.Equal((5_000_000_000, "NO", 7, 3), (Player.ExperiencePoints, Player.CountryCode, Player.ActiveFrame.Id, Player.Statistics.GamesWon));
        Assert.Equal("Wolves", Profile.GetCurrentFleetSetup(FleetSetupType.Russian).Title);
        Assert.DoesNotContain("\"x\":", Json.Write(Profile.GetPublicProfileData()), StringComparison.Ordinal);

        static void Career(int won)
        {
            Player.Statistics.GetStatsSet(GameType.SinglePlayer, FleetSetupType.Standard, RuleType.Chain, Difficulty.Easy)!.Wins = won;
            Player.Statistics.Save();
        }
    }

    /// <summary>A login tells of the next player before his data take the place of the last one's.</summary>
    [Fact]
    public void Who_comes_next_keeps_what_the_server_has_told_of_him()
    {
        UserFlags.SetLobbyChatUnlocked(DurableOwnType.Purchased);
        FreeBlueprintCurrency.UpdateUnprocessed(
            [new Loot(default, 5, UnitType.Carrier, FleetType.US, LootType.Grid) { IsUniversalBlueprint = true }]);
        UserFlags.IsLobbyChatGiven = true;
        FreeBlueprintCurrency.Set(100);
        Player.Statistics.ImportBaasStatistics(new() { ["eliminationWinsP4"] = 2L });
        Profile.Forget();
        Assert.Equal((DurableOwnType.Gifted, 100), (UserFlags.GetLobbyChatUnlocked(), FreeBlueprintCurrency.Amount));
        Assert.Equal(2, Player.Statistics.Championship.GetEliminationMatchCount(LeaderboardEliminationMatchType.FourPlayersWinners));
        UserFlags.IsLobbyChatGiven = false;
        Assert.Equal(DurableOwnType.Undefined, UserFlags.GetLobbyChatUnlocked());
    }

    /// <summary>What the server leaves out or garbles costs the player nothing that he has.</summary>
    [Fact]
    public void What_does_not_come_or_cannot_be_read_stays()
    {
        ExpectError("under \"p_embl\" is not readable");
        Profile.SetActiveEmblem(3);
        Profile.SetActiveFrame(new Frame(7));
        Player.Medals.Add(new Medal(MedalType.VictoryMedal, 4));
        Player.Frames.Add(new Frame(7));
        UserFlags.HasAdsRemoved = true;
        Profile.FromBAASData(new()
        {
            ["p_embl"] = "torn", ["p_id_fr"] = new Record { ["id"] = 0L }, ["frames"] = new List<object?>(), ["uf_forceads"] = 1L, ["uf_ar"] = 1L,
            ["stats1"] = new Record { ["version"] = "Version20", ["sp"] = new Record() },
        });
        Assert.Equal((3, 0, 1, 0), (Player.ActiveEmblem.Id, Player.ActiveFrame.Id, Player.Medals.Count, Player.Frames.Count));
        Assert.False(UserFlags.HasAdsRemoved);
    }

    /// <summary>Both documents as the server puts them together again.</summary>
    static string Kept()
    {
        var kept = Profile.GetPublicProfileData();
        foreach (var (key, value) in Profile.GetPrivateProfileData())
            kept[key] = value;
        kept["flsetups"] = Profile.GetFleetSetupLists();
        (kept["stats1"], kept["stats2"]) = (Player.Statistics.ToData(1), Player.Statistics.ToData(2));
        return Json.Write(kept);
    }
}
