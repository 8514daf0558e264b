namespace Quarvel.Corvane.Tests.Profiles;

/// <summary>What the player has won beside his matches, and what he may show of it.</summary>
public sealed class HonoursTests : GameTest
{
    static Profile Player => Profile.Instance;

    [Theory]
    [InlineData("brChampionshipT1", true, false)]
    [InlineData("champQmWeeklyT1", false, true)]
    [InlineData("champSpChampionshipT1", true, false)]
    [InlineData("champQmChampionshipT2", false, false)]
    public void First_places_bring_a_laurel(string won, bool isChampion, bool isWeeklyWinner)
    {
        Player.Statistics.ImportBaasStatistics(new() { [won] = 1L });
        Assert.Equal(
            (isChampion, isWeeklyWinner, false),
            (Profile.HasLaurel(LaurelType.Champion), Profile.HasLaurel(LaurelType.WeeklyWinner), Profile.HasLaurel(LaurelType.None)));
    }

    [Fact]
    public void A_championship_brings_its_title_once()
    {
        foreach (var id in new[] { 9999, 10_000, 15_000, 15_000, 20_003, 39_999, 40_000 })
            AwardedTitle.ProcessAwardedTitleFromTournamentResponse(Result(new() { ["awardedTitleId"] = (long)id }));
        AwardedTitle.ProcessAwardedTitleFromTournamentResponse(Result([]));
        AwardedTitle.ProcessAwardedTitleFromTournamentResponse([]);
        Assert.Equal(6, Player.AwardedTitles.Count);
        Assert.Equal([10_000, 15_000], Profile.GetQuickMatchChampionshipTitleIds());
        Assert.Equal([20_003], Profile.GetSinglePlayerChampionshipTitleIds());
        Assert.Equal([39_999], Profile.GetBattleRatedChampionshipTitleIds());

        static Record Result(Record rewards) => new() { ["tournament"] = new Record { ["rewards"] = rewards } };
    }

    [Fact]
    public void An_adornment_of_a_milestone_is_new_until_the_player_has_looked()
    {
        var frame = new RewardExperienceMilestoneData(500, RewardType.Frame, Amount: 0, Id: 7);
        Assert.False(Profile.HasMilestoneReward(frame));
        Profile.TakeMilestoneReward(frame);
        Profile.TakeMilestoneReward(new(500, RewardType.Gold, 50));
        Player.AwardedTitles.Add(new AwardedTitle(10_000) { IsNew = true });
        Assert.True(Profile.HasMilestoneReward(frame) && !Profile.HasMilestoneReward(new(500, RewardType.Gold, 50)));
        Assert.Equal((DurableOwnType.Earned, true), (Player.Frames[0].OwnType, Player.Frames[0].IsNew));
        Player.RemoveAllNewFlagsFromDecorations();
        RestartProcess(saves: true);
        Assert.False(Player.Frames[0].IsNew || Player.AwardedTitles[0].IsNew);
    }

    [Fact]
    public void Only_developers_sail_under_the_developers_flag()
    {
        Assert.Equal((441, false), (Profile.GetAvailableCountries().Count, Profile.GetAvailableCountries().Contains("QRV")));
        Profile.UserRole = 1;
        Assert.Contains("QRV", Profile.GetAvailableCountries());
    }

    [Fact]
    public void Every_medal_has_a_place_in_lists_and_words_of_its_own()
    {
        var isForLater = new[] { MedalType.Undefined, MedalType.FriendsInWar, MedalType.MedalOfExcellence };
        Assert.Equal(Enum.GetValues<MedalType>().Except(isForLater), Medal.SortedMedals.Order());
        var words = Medal.SortedMedals.Select(static type => new Medal(type))
            .SelectMany(static medal => new[] { medal.Title, medal.Description }).ToList();
        Assert.Equal(words.Distinct(), words);
    }

    [Fact]
    public void Every_championship_medal_has_its_picture_and_its_words()
    {
        Record won = new() { ["eliminationWinsP4"] = 1L, ["eliminationWinsP8"] = 1L };
        for (var tier = 1; tier <= 9; tier++)
            (won[$"champQmWeeklyT{tier}"], won[$"brChampionshipT{tier}"]) = (1L, 1L);
        Player.Statistics.ImportBaasStatistics(won);
        var stats = Player.Statistics.Championship;
        ChampionshipMedal[] medals =
        [
            .. stats.GetMedals(LeaderboardType.None, LeaderboardChampionshipType.Weekly), .. stats.GetEliminationMatchMedals(),
            .. stats.GetMedals(LeaderboardType.None, LeaderboardChampionshipType.Championship),
        ];
        Assert.Equal(20, medals.Select(static medal => medal.GetSprite()).Distinct().Count());
        Assert.All(medals, static medal => Assert.DoesNotContain("placement", medal.GetPlacementDescription()));
    }
}
