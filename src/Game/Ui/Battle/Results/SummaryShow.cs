namespace Quarvel.Corvane.Interface;

/// <summary>What the match has brought: medals, news and points. It stands between the players and the cards.</summary>
sealed class SummaryShow(FinalResultData result, bool isWide, SceneObject cards, float cardHeight)
    : ResultsShow(ResultsPage.Summary, result, isWide)
{
    /// <summary>So many medals leave a high screen little room below them.</summary>
    const int MedalsInOneRow = 3;
    ResultsSummary summary = null!;
    MedalShow medals = null!;
    ResultsNews news = null!;

    /// <summary>Below the players stands all that the match has brought, which matters more than they do.</summary>
    public override float HeadHeight => 0;

    protected override void Created()
    {
        ExperienceMilestones.Received += OnMilestone;
        summary = new ResultsSummary(cards, Result, cardHeight);
        Result.Achievements.AddRange(AchievementsManager.TakeEarnedInMatch());
        var granted = Result.GrantedMedals ?? [];
        if (granted.Count == 0)
            Kit.Caption(Owner, "Medals still to win", align: TextAlign.Center).Tint = Look.Quiet;
        var room = Kit.Column(Owner, "Medals").Sized(height: 0, share: 1);
        room.Get<Column>()!.Align = new(0.5f);
        // Whoever has earned none sees some that he can earn in every match.
        if (granted.Count == 0)
            medals = room.Add(new MedalShow(
                [new(MedalType.SixthSense), new(MedalType.GoodShooting), new(MedalType.TurnedAround)], IsWide, areEarned: false));
        else
            medals = room.Add(new MedalShow(granted, IsWide));
        news = Kit.Box(Owner, "News").Add(new ResultsNews
        {
            Columns = IsWide ? 4 : 2, Rows = IsWide || granted.Count > MedalsInOneRow ? 1 : 2, Result = Result,
        });
        news.Owner.Sized(height: news.Height);
    }

    protected override void Destroyed() => ExperienceMilestones.Received -= OnMilestone;

    public override IEnumerable<float> Tell() => PresentResultsPage1(StepDuration);

    IEnumerable<float> PresentResultsPage1(float stepDuration)
    {
        // The server answers while the medals come.
        summary.IsKnown = IsKnown;
        if (!IsKnown)
            ExperienceMilestones.HandleMilestoneAutoRewardClaiming();
        OutcomePanel.Reveal(Owner);
        OutcomePanel.Reveal(cards);
        yield return stepDuration;
        foreach (var seconds in medals.Present(stepDuration))
            yield return seconds;
        foreach (var seconds in news.Present(stepDuration))
            yield return seconds;
        foreach (var seconds in summary.Present(stepDuration))
            yield return seconds;
        medals.LetTouch();
    }

    /// <summary>The page has a sign for it. Its window comes when all pages have been told.</summary>
    void OnMilestone(RewardExperienceMilestoneData reward) => Result.Milestones.Add(reward);
}
