namespace Quarvel.Corvane.Tests.Ui.Shared;

/// <summary>What ended competitions have brought, as the player reads it.</summary>
public sealed class ResultWindowsTests : GameTest
{
    public ResultWindowsTests() : base(culture: "en-US") => GoldCurrency.Set(1000);

    [Theory]
    [InlineData(150, 50, 200, 6, true)]
    [InlineData(0, 250, 250, 6, true)]
    [InlineData(20, 50, 70, 0, false)]
    [InlineData(3000, 400, 3400, 1, true)]
    [InlineData(4000, 100, 4100, 1, false)]
    public void Points_of_a_week_lead_on_to_the_next_frame(int before, int added, int sum, int frame, bool isNew)
    {
        var told = Read($$"""{"tournament":{"leaderboardId":"quickmatch_weekly","tRank":2,"rewards":{"statistics":{"cntQmWeekT2":1} } },"rewardPoints":{{added}} }""");
        TournamentRewardWindow.ShowWindow(told, before);
        Step(seconds: 12);
        Assert.Equal(("Second place", Figures.Write(sum)), (Find<Label>("Words/Title").Text, Find<Label>("Adornment/Texts/Sum").Text));
        Assert.Equal(isNew, Find("Words/Use").Active);
        if (!isNew)
            return;
        Tap("Words/Use");
        Assert.Equal(frame, Profile.Instance.ActiveFrame.Id);
    }

    /// <summary>Most players do, since weeks pay in full hundreds.</summary>
    [Fact]
    public void Who_stands_on_a_step_already_does_not_reach_it_once_more()
    {
        TournamentRewardWindow.ShowWindow(Read("""{"tournament":{"leaderboardId":"quickmatch_weekly"},"rewardPoints":50}"""), 200);
        var fullest = 0f;
        StepUntil(() =>
        {
            fullest = Math.Max(fullest, Find("Adornment").GetInTree<TwoStepProgressBar>()!.UpperFill.Amount);
            return Find<Label>("Adornment/Texts/Sum").Text == "250";
        }, 12, "all points are told");
        Assert.InRange(fullest, 0.4f, 0.5f);
    }

    [Theory]
    [InlineData("\"hadLaurel\":false", 1, true)]
    [InlineData("\"hadLaurel\":true", 1, false)]
    [InlineData("\"hadLaurel\":false", 3, false)]
    public void Who_wins_a_week_for_the_first_time_gets_a_laurel(string before, int tier, bool isNew)
    {
        var told = Read($$"""
            {"tournament":{"tRank":{{tier}},"rewards":{"custom":{"tier":{{tier}} },"currency":{"Gold":300} } },{{before}},
            "progressChampionship":{"score":420,"previousScore":300,"rank":4} }
            """);
        ChampionshipRewardWindow.ShowWindow(LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly, told);
        Step(seconds: 8);
        Assert.Equal((isNew, "+120 points for the championship"), (Find("Words/Laurel").Active, Find<Label>("Words/Points").Text));
        Assert.Equal("+300", Find<Label>("Words/Gold/Amount").Text);
    }

    [Fact]
    public void What_brings_nothing_has_no_window()
    {
        Assert.Null(BattleRatedMatchRewardWindow.ShowWindow(Read("""{"tournament":{"tRank":1}}""")));
        Assert.Null(ChampionshipRewardWindow.ShowWindow(
            LeaderboardType.BattleRatedMatch, LeaderboardChampionshipType.Championship, Read("""{"tournament":{"tRank":900}}""")));
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Fact]
    public void Who_has_come_from_another_account_gets_his_title_with_the_window()
    {
        ChampionshipRewardWindow.ShowWindow(new Present("", "", PresentKind.Championship, Read("""
            {"board":1,"championship":2,"result":{"tournament":{"tRank":1,"rewards":{"awardedTitleId":20068,"custom":{"tier":1}}}}}
            """)));
        Step(seconds: 8);
        Assert.Equal((20068, true), (Assert.Single(Profile.Instance.AwardedTitles).Id, Find("Words/Hall").Active));
    }

    static Record Read(string json) => Json.AsRecord(Json.Read(json));
}
