namespace Quarvel.Corvane.Interface;

public sealed partial class GameResultsPanel
{
    const float EntryHeight = 92;
    const float LeastEntryWidth = 500;
    readonly List<UnitProgressListEntry> shipEntries = [];

    /// <summary>What each ship has learned, those at sea one by one, those in port together.</summary>
    IEnumerable<float> PresentResultsPageShipExperience(float stepDuration)
    {
        var body = MakeBody(ResultsPage.ShipExperience);
        Kit.Headline(body, "Windows/Your ships have learned", align: TextAlign.Center);
        var list = Kit.Rows(body, cellWidth: LeastEntryWidth);
        yield return stepDuration * 0.5f;
        foreach (var progress in result.UnitExperienceProgresses.Where(static progress => !progress.IsPassive))
        {
            list.Add(row =>
            {
                var entry = row.Add(new UnitProgressListEntry { UnitExperienceProgressData = progress });
                shipEntries.Add(entry);
                entry.UpdateEntry(stepDuration);
            }, EntryHeight);
            yield return stepDuration * 0.5f;
        }
        if (HasShipsInPort)
        {
            var place = IsLandscape ? rooms[ResultsPage.ShipExperience] : body;
            PlaceBeside(Kit.Text(place, text: DescribePassiveShips(), align: TextAlign.Center, name: "In port"));
        }
        if (AdsManager.IsRewardedVideoAvailable && !IsLandscape)
            Kit.Box(body, "Room for the video", height: Look.ButtonHeight);
        OfferVideo(
            ResultsPage.ShipExperience, Texts.Of("Windows/+{points} XP for each ship", ("points", PartOfScore(BlueprintExperienceInstantBonus.XPBonusInPercent))),
            new(0, DotsHeight + (IsLandscape ? 0 : FootHeight + Look.Gap)), BlueprintExperienceInstantBonus.WatchVideo);
        yield return stepDuration * 0.5f;
    }

    /// <summary>On a wide screen there is room beside the buttons.</summary>
    void PlaceBeside(Label words)
    {
        if (IsLandscape)
            words.Owner.Element!.Place(
                default, new(1, 0), default, new(Look.Margin, DotsHeight + Look.ButtonHeight),
                new(-FootWidth - (3 * Look.Margin), FootHeight - Look.ButtonHeight));
    }

    bool HasShipsInPort => Profile.Instance.Blueprints.Any(ship =>
        ship.IsCompleted && !result.UnitExperienceProgresses.Exists(progress => !progress.IsPassive && progress.Blueprint == ship));

    string DescribePassiveShips()
    {
        var risen = result.UnitExperienceProgresses.Count(static progress => progress is { IsPassive: true, IsLevelUp: true });
        var text = Texts.Of("Windows/The passive ships earned {xp} xp", ("xp", Mark(BlueprintExperience.GetPassiveScoreBonus(result.Score))));
        return risen == 0 ? text : text + "\n" + Texts.Of("Windows/{count} of the passive ships gained a level", ("count", Mark(risen)));

        static RichText Mark(int figure) => new(ColorPalette.SecondColorTagged(QVHelper.GetScoreFormat(figure)));
    }
}
