namespace Quarvel.Corvane.Interface;

public sealed partial class GameResultsPanel
{
    const float EntryHeight = 92;

    /// <summary>What each ship has learned.</summary>
    IEnumerable<float> PresentResultsPageShipExperience(float stepDuration)
    {
        var body = MakeBody(ResultsPage.ShipExperience);
        Kit.Headline(body, "Windows/Your ships have learned", align: TextAlign.Center);
        var list = Kit.Rows(body, cellWidth: 440);
        yield return stepDuration * 0.5f;
        list.Add(
            result.UnitExperienceProgresses.Where(static progress => !progress.IsPassive),
            static (row, progress) => row.Add(new UnitProgressListEntry { UnitExperienceProgressData = progress }), EntryHeight);
    }
}
