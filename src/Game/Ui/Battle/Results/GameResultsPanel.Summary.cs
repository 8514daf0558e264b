namespace Quarvel.Corvane.Interface;

public sealed partial class GameResultsPanel
{
    /// <summary>So many medals leave a high screen little room below them.</summary>
    const int MedalsInOneRow = 3;
    ResultsSummary summary = null!;
    MedalShow medals = null!;
    ResultsNews news = null!;

    void PrepareSummary()
    {
        var isLost = result.GameOverResult != GameOverResult.Win;
        ShowOutcome(OutcomeOf(result), Player.MyPlayer!, Player.MyOpponent!, isLost);
        summary = new ResultsSummary(Cards, result, CardHeight);
        result.Achievements.AddRange(AchievementsManager.TakeEarnedInMatch());
        var granted = result.GrantedMedals ?? [];
        if (granted.Count == 0)
            Kit.Caption(Middle, "Medals still to win", align: TextAlign.Center).Tint = Look.Quiet;
        var room = Kit.Column(Middle, "Medals").Sized(height: 0, share: 1);
        room.Get<Column>()!.Align = new(0.5f);
        // Whoever has earned none sees some that he can earn in every match.
        if (granted.Count == 0)
            medals = room.Add(new MedalShow(
                [new(MedalType.SixthSense), new(MedalType.GoodShooting), new(MedalType.TurnedAround)], IsLandscape, areEarned: false));
        else
            medals = room.Add(new MedalShow(granted, IsLandscape));
        news = Kit.Box(Middle, "News").Add(new ResultsNews
        {
            Columns = IsLandscape ? 4 : 2, Rows = IsLandscape || granted.Count > MedalsInOneRow ? 1 : 2, Result = result,
        });
        news.Owner.Sized(height: news.Height);
    }

    IEnumerable<float> PresentResultsPage1(float stepDuration)
    {
        // The server answers while the medals come.
        if (!summary.IsKnown)
            ExperienceMilestones.HandleMilestoneAutoRewardClaiming();
        Reveal(Middle);
        Reveal(Cards);
        yield return stepDuration;
        foreach (var seconds in medals.Present(stepDuration))
            yield return seconds;
        foreach (var seconds in news.Present(stepDuration))
            yield return seconds;
        foreach (var seconds in summary.Present(stepDuration))
            yield return seconds;
        medals.LetTouch();
        ShowWaysOn();
    }

    /// <summary>The page has a sign for it. Its window comes when all pages have been told.</summary>
    void OnMilestone(RewardExperienceMilestoneData reward) => result.Milestones.Add(reward);
}
