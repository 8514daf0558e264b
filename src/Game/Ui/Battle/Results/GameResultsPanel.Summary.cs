namespace Quarvel.Corvane.Interface;

public sealed partial class GameResultsPanel
{
    ResultsSummary summary = null!;
    MedalShow? medals;

    void PrepareSummary()
    {
        var isLost = result.GameOverResult != GameOverResult.Win;
        ShowOutcome(OutcomeOf(result), Player.MyPlayer!, Player.MyOpponent!, isLost);
        summary = new ResultsSummary(Cards, result, CardHeight);
        if (result.GrantedMedals is { Count: > 0 } granted)
            medals = Middle.Add(new MedalShow(granted, IsLandscape));
        else
            ShowMissedMedals();
    }

    /// <summary>Whoever has earned none sees some that he can earn in every match.</summary>
    void ShowMissedMedals()
    {
        Kit.Headline(Middle, "No medal this time", align: TextAlign.Center).Tint = Look.Quiet;
        Kit.Column(Middle, "Missed").Sized(height: 0, share: 1).Add(new MedalShow(
            [new(MedalType.SixthSense), new(MedalType.GoodShooting), new(MedalType.TurnedAround)], IsLandscape, areEarned: false));
    }

    IEnumerable<float> PresentResultsPage1(float stepDuration)
    {
        Reveal(Middle);
        Reveal(Cards);
        yield return stepDuration;
        foreach (var seconds in summary.Present(stepDuration, medals))
            yield return seconds;
    }
}
