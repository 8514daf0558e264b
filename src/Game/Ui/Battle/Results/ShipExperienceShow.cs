using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>What the ships have learned in the match.</summary>
sealed class ShipExperienceShow(FinalResultData result, bool isWide, HashSet<ResultsPage> watched)
    : ResultsShow(ResultsPage.ShipExperience, result, isWide)
{
    const float EntryHeight = 92;
    const float LeastEntryWidth = 500;

    /// <summary>On a wide screen, with the headline.</summary>
    const float HeightOfThreeRows = 386;
    const int MostShipsBesideNews = 6;
    readonly List<UnitProgressListEntry> shipEntries = [];

    /// <summary>The way to a video takes its room from her who sails below the others, or the last of them would be cut off.</summary>
    static float NewsHeight => AdsManager.IsRewardedVideoAvailable ? 190 - Look.ButtonHeight - Look.Gap : 190;

    protected override void Created() =>
        BlueprintExperienceInstantBonus.On_BlueprintExperienceInstantBonusReceived += OnReceivedInstantBlueprintExperienceBonus;

    protected override void Destroyed() =>
        BlueprintExperienceInstantBonus.On_BlueprintExperienceInstantBonusReceived -= OnReceivedInstantBlueprintExperienceBonus;

    public override IEnumerable<float> Tell() => PresentResultsPageShipExperience(StepDuration);

    /// <summary>What each ship has learned, those at sea one by one, those in port together.</summary>
    IEnumerable<float> PresentResultsPageShipExperience(float stepDuration)
    {
        var body = MakeBody();
        var learned = AtSea.FindAll(static progress => progress.XPProgress > 0);
        if (learned.Count == 0)
        {
            ShowNothingLearned(body);
            yield return stepDuration;
            yield break;
        }
        Kit.Headline(body, "Windows/Your ships have learned", align: TextAlign.Center);
        var list = Kit.Rows(body, cellWidth: LeastEntryWidth);
        yield return stepDuration * 0.5f;
        foreach (var progress in learned)
        {
            list.Add(row =>
            {
                var entry = row.Add(new UnitProgressListEntry { UnitExperienceProgressData = progress });
                shipEntries.Add(entry);
                entry.UpdateEntry(stepDuration);
            }, EntryHeight);
            yield return stepDuration * 0.5f;
        }
        // Where her fleet leaves no room for her, there is none.
        var proud = learned.Count > MostShipsBesideNews ? null : FindProudShip();
        if (proud is not null || HaveShipsInPortLearned)
        {
            var news = Kit.Column(IsWide ? Owner : body, "News").Sized(height: proud is null ? 0 : NewsHeight);
            news.Get<Column>()!.Align = new(0.5f);
            PlaceBeside(news, isTall: proud is not null);
            if (proud is not null)
            {
                ShowProudShip(news, proud);
                LeaveRoomBelow(list, news);
            }
            if (HaveShipsInPortLearned)
                Kit.Note(news, text: DescribePassiveShips(), align: TextAlign.Center, name: "In port");
        }
        if (AdsManager.IsRewardedVideoAvailable && !IsWide)
            Kit.Box(body, "Room for the video", height: Look.ButtonHeight);
        var points = PartOfScore(BlueprintExperienceInstantBonus.XPBonusInPercent);
        OfferVideo(
            watched, Texts.Of("Windows/+{points} XP for each ship", ("points", points)),
            new(0, DotsHeight + (IsWide ? 0 : FootHeight + Look.Gap)), ended => BlueprintExperienceInstantBonus.WatchVideo(points, ended));
        yield return stepDuration * 0.5f;
    }

    List<UnitExperienceProgressData> AtSea => Result.UnitExperienceProgresses.FindAll(static progress => !progress.IsPassive);

    /// <summary>After a crushing defeat.</summary>
    void ShowNothingLearned(SceneObject body)
    {
        if (FindProudShip() is { } ship)
            ShowProudShip(body, ship);
        Kit.Headline(body, "Windows/Your ships have learned nothing", align: TextAlign.Center);
        Kit.Text(body, "Windows/The better you fight, the more they learn.", align: TextAlign.Center);
    }

    /// <summary>The largest ship that has won a paint, or else of all at sea.</summary>
    UnitExperienceProgressData? FindProudShip() => AtSea
        .OrderByDescending(static progress => progress.RewardShortCodes.Count > 0)
        .ThenByDescending(static progress => ShipShape.CellsOf(progress.Blueprint.UnitType).Count).FirstOrDefault();

    /// <summary>She sails in her new paint, whether she wears it or not; without one in what she wears.</summary>
    static void ShowProudShip(SceneObject place, UnitExperienceProgressData ship)
    {
        var sea = Kit.Box(place, "Proud ship").Sized(share: 1);
        sea.Add(new ModelView()).Init(ship.Blueprint, ship.RewardShortCodes.LastOrDefault() ?? ship.Blueprint.PreferredPaintJobShortCode);
    }

    /// <summary>On a wide screen there is room beside the buttons, below the ships and above what a video offers.</summary>
    void PlaceBeside(SceneObject news, bool isTall)
    {
        if (!IsWide)
            return;
        var below = DotsHeight + (AdsManager.IsRewardedVideoAvailable ? Look.ButtonHeight + Look.Gap : 0);
        news.Element!.Place(
            default, isTall ? Vector2.One : new(1, 0), default, new(Look.Margin, below),
            new(-FootWidth - (3 * Look.Margin), isTall ? -below - HeightOfThreeRows : DotsHeight + FootHeight - below));
    }

    /// <summary>On a high screen she has all the water that few ships leave her.</summary>
    void LeaveRoomBelow(RowList list, SceneObject news)
    {
        if (IsWide)
            return;
        var (above, below) = (list.View.Owner.Get<LayoutItem>()!, news.Get<LayoutItem>()!);
        (above.PreferredHeight, above.MinHeight, above.FlexibleHeight) = (list.Count * (EntryHeight + list.Spacing), 0, 0);
        (below.MinHeight, below.FlexibleHeight) = (NewsHeight, 1);
    }

    /// <summary>After a small score there is nothing to tell of them.</summary>
    bool HaveShipsInPortLearned => BlueprintExperience.GetPassiveScoreBonus(Result.Score) > 0 && Profile.Instance.Blueprints.Any(ship =>
        ship.IsCompleted && !Result.UnitExperienceProgresses.Exists(progress => !progress.IsPassive && progress.Blueprint == ship));

    string DescribePassiveShips()
    {
        var risen = Result.UnitExperienceProgresses.Count(static progress => progress is { IsPassive: true, IsLevelUp: true });
        var text = Texts.Of("Windows/The passive ships earned {xp} xp", ("xp", Mark(BlueprintExperience.GetPassiveScoreBonus(Result.Score))));
        return risen == 0 ? text : text + "\n" + Texts.Of("Windows/{count} of the passive ships gained a level", ("count", Mark(risen)));

        static RichText Mark(int figure) => new(ColorPalette.SecondColorTagged(QVHelper.GetScoreFormat(figure)));
    }

    void OnReceivedInstantBlueprintExperienceBonus(int bonusInPercent)
    {
        BlueprintExperience.AddBonusToBlueprintExperience(Result.UnitExperienceProgresses, PartOfScore(bonusInPercent));
        Run(PresentInstantXpBonus());
    }

    /// <summary>Rounded down, as what the ships have learned: the player sees both beside each other.</summary>
    int PartOfScore(int percent) => percent * Result.Score / 100;

    IEnumerator<Wait> PresentInstantXpBonus()
    {
        var stepDuration = StepDuration;
        foreach (var entry in shipEntries)
        {
            entry.UpdateEntry(stepDuration);
            SoundManager.PlayCounterVariationBeta();
            yield return Wait.Seconds(stepDuration * 0.5f);
        }
    }
}
