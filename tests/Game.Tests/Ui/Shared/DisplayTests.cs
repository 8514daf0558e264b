namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class DisplayTests : GameTest
{
    public DisplayTests() : base(culture: "en-US") { }

    [Theory]
    [InlineData(HonorState.Undefined, 30, 4, 3, true, false, "Not judged yet | Matches finished | 89.2% | Matches judged | 37 / 100 | Honor: Dishonorable")]
    [InlineData(HonorState.MostHonorable, 195, 4, 1, true, false, "Most honorable | Matches finished | 98.0% | Your opponents can rely on you. | Dishonorable | < 92.0% | Without honor | < 80.0%")]
    [InlineData(HonorState.Honorable, 185, 15, 0, true, true, "Honorable | Matches finished | 92.5% | One more match left early, and you may be called: Dishonorable | Dishonorable | < 92.0% | Without honor | < 80.0%")]
    [InlineData(HonorState.Honorable, 185, 15, 0, false, true, "Honorable | Matches finished | 92.5% | Dishonorable | < 92.0% | Without honor | < 80.0%")]
    [InlineData(HonorState.MostDishonorable, 100, 100, 0, true, false, "Without honor | Opponents are left in the lurch too often. | Dishonorable | < 92.0% | Without honor | < 80.0%")]
    public void Honor_explains_itself_and_warns_who_may_lose_it(
        HonorState state, int finished, int unfinished, int surrendered, bool isPlayer, bool isWarned, string explanation)
    {
        Honor.ImportData(new() { ["HonorFinishedGames"] = 200L });
        var display = HonorDisplay.Make(Interface, 40);
        display.SetHonor(state, finished, unfinished, surrendered, isPlayer);
        Assert.Equal(isWarned, display.Owner.Find("Icon")!.Active);
        Assert.Equal(explanation, ReadBubble(display.Owner));
        display.SetHonor(state, 0, 0, 0, isPlayer);
        Assert.False(display.Owner.Active);
    }

    [Fact]
    public void Own_honor_follows_the_server_and_that_of_others_does_not()
    {
        var row = Kit.Row(Interface);
        var (own, other) = (HonorDisplay.Make(row, 40), HonorDisplay.Make(row, 40, "Other"));
        own.SetHonor(HonorState.Honorable, 100, 5, 0, isPlayer: true);
        other.SetHonor(HonorState.Honorable, 100, 5, 0, isPlayer: false);
        Honor.ImportData(new() { ["HonorFinishedGames"] = 100L, ["HonorUnfinishedGames"] = 20L, ["HonorState"] = -1L });
        Assert.StartsWith("Dishonorable | Matches finished | 83.3%", ReadBubble(own.Owner));
        Assert.StartsWith("Honorable | Matches finished | 95.2%", ReadBubble(other.Owner));
    }

    [Theory]
    [InlineData(100, "Recruit | Rank 1 | 100 / 200 | 100 XP in all")]
    [InlineData(long.MaxValue, "Fleet Admiral | Rank 37 | 40 / MAX | 224,040 XP in all")]
    public void The_own_career_tells_the_way_to_the_next_rank(long experience, string told)
    {
        Profile.Data.ExperiencePoints = Math.Min(experience, RuleSetSettings.Instance.MaxExperience + 40);
        Assert.Equal(told, ReadBubble(Kit.Row(Interface).Element!.Explained(static bubble => PlayerDisplay.Make(bubble).Init()).Owner));
    }

    [Fact]
    public void Of_the_medals_the_best_show_and_all_are_explained()
    {
        var display = ChampionshipMedalDisplay.Make(Interface, slots: 2, height: 40);
        var career = new ChampionshipStats(new() { ["cqmwT4"] = 5L, ["cqmwT2"] = 2L, ["cspcT2"] = 1L, ["elimp8"] = 3L });
        display.Init(LeaderboardType.None, career);
        Assert.Equal(2, display.Owner.Children.Count(static part => part.Name == "Medal"));
        Assert.Equal(
            "Won in competitions | Second place | Championship · Single player | Second place | Week · Quick matches | × 2 | Places 4–10 | Week · Quick matches | × 5",
            ReadBubble(display.Owner));
        display.Init(LeaderboardType.EliminationMatch, career);
        Assert.Equal("Tournament | Winner among eight | × 3", ReadBubble(display.Owner));
        display.Init(LeaderboardType.Social, career);
        Assert.False(display.Owner.Active);
    }

    [Fact]
    public void A_rating_tells_its_league_and_only_the_own_one_follows_the_server()
    {
        var row = Kit.Row(Interface);
        var (own, other) = (BattleRatingDisplay.Make(row), BattleRatingDisplay.Make(row, BattleRatingSize.Plate, "Other"));
        other.Init(0);
        BattleRatingMatchSettings.BattleRating = 1140;
        Assert.Equal(["1,140", LeaderboardSettings.GetBattleRatingData(1140, isSeason: false).GetTitle()], Words(own));
        Assert.Equal(["–"], Words(other));
        Assert.Equal("Battle rating | Harbor League", ReadBubble(other.Owner));

        static IEnumerable<string> Words(Component display) => display.Owner.GetAllInTree<Label>().Select(static label => label.Text);
    }

    [Theory]
    [InlineData(true, 20, true, true)]
    [InlineData(false, 20, true, false)]
    [InlineData(true, 19, true, false)]
    [InlineData(true, 20, false, false)]
    public void Only_a_winner_over_a_high_rank_hides_his_fleet(bool isWon, int opponentRank, bool isWanted, bool isShown)
    {
        Profile.Data.ExperiencePoints = RuleSetSettings.Instance.GetExperiencePointsNeedForRank(20);
        Profile.Kill();
        Options.GameOptions.HideFleetSetupFromOpponent = isWanted;
        var setup = GameSetup.Create();
        setup.Player1Data = Profile.GetPlayerData();
        setup.Player2Data = new HumanPlayerData { ExperiencePoints = RuleSetSettings.Instance.GetExperiencePointsNeedForRank(opponentRank) };
        setup.ResultData = new FinalResultData { AbortReason = isWon ? AbortReason.OpponentSurrendered : AbortReason.PlayerDecision };
        Assert.Equal(isShown, HideFleetSetupEnabledDisplay.IsShown);
    }
}
