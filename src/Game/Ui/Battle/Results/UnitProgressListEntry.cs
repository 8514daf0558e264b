namespace Quarvel.Corvane.Interface;

/// <summary>What one ship has learned in a match. With a new level come paints, which it can wear at once.</summary>
sealed class UnitProgressListEntry : Component
{
    const float PictureWidth = 120;
    const float BarHeight = 12;
    const float IconSize = 58;
    const float SmallIconSize = 35;
    readonly List<(PaintJobCode Paint, PaintJobIcon Icon)> paints = [];
    Picture perspective = null!;
    Label level = null!;
    Label xpTextOnProgressBar = null!;
    Label xpProgressText = null!;
    TwoStepProgressBar xpProgressBar = null!;
    GridLayout levelUpView = null!;
    PaintJobCode formerPaint;
    int shownProgress;

    public required UnitExperienceProgressData UnitExperienceProgressData { get; init; }

    /// <summary>Counts up to what the ship knows now, also when more has come since.</summary>
    public void UpdateEntry(float seconds)
    {
        var (progress, experience) = (UnitExperienceProgressData, Ship.Experience);
        var gained = progress.XPProgress + progress.InstantXPBonus;
        xpTextOnProgressBar.Text = experience.CurrentState + " XP";
        Tween.Whole(xpProgressText, shownProgress, gained, seconds, points => xpProgressText.Text = $"+{QVHelper.GetScoreFormat(points)} XP");
        shownProgress = gained;
        // A ship that has risen begins its new level from nothing.
        var before = progress.IsLevelUp || experience.IsMaxExperience ? 0 : experience.FillValue - (gained / (float)experience.FromLastToNextLevel);
        xpProgressBar.SetBars(before, before);
        xpProgressBar.DoAnimateBottomFill(before, experience.FillValue, seconds);
        var news = !progress.IsLevelUp ? "Level {level}" : progress.RewardShortCodes.Count > 0 ? "Level {level}: new paint!" : "Level {level} reached!";
        level.Text = Texts.Of(news, ("level", progress.Level));
        level.Tint = progress.IsLevelUp ? Look.Gain : Look.Quiet;
        ShowPaints();
    }

    protected override void Created()
    {
        formerPaint = PaintJobCode.Read(Ship.PreferredPaintJobShortCode);
        Kit.DressEntry(Owner);
        perspective = Kit.Picture(Owner, null, PictureWidth, PictureWidth / 2, "Perspective");
        perspective.TakesTouches = true;
        perspective.Owner.Add(new Button()).Clicked += () => PaintJobWindow.ShowWindow(Ship, closed: this.WhileAlive(ShowPaint));
        perspective.Explained("Windows/PAINT");
        var texts = Kit.Column(Owner, "Texts", 4).Sized(0, share: 1);
        var upper = Kit.Row(texts, "Upper");
        var name = Kit.Subtitle(upper, text: Ship.GetLocalizedUnitTypeName(), name: "Name").Sized(0, share: 1);
        if (Ship.FleetType != FleetType.Neutral)
            Kit.Picture(upper, QVHelper.GetCountryFlag(Ship.CountryCode!), 27, 18, "Flag");
        xpProgressText = Kit.Figure(upper, "", TextAlign.Right, "Gained");
        xpProgressText.Tint = Look.Gain;
        xpProgressBar = Kit.Bar(texts, BarHeight);
        var lower = Kit.Row(texts, "Lower");
        level = Kit.Note(lower, text: "", name: "Level").Sized(0, share: 1);
        xpTextOnProgressBar = Kit.Note(lower, text: "", align: TextAlign.Right, name: "State");
        name.Wraps = xpProgressText.Wraps = level.Wraps = xpTextOnProgressBar.Wraps = false;
        // Two paints at once leave little room, and the points take what they need.
        level.Overflow = TextOverflow.Shrink;
        levelUpView = Kit.Box(Owner, "Paints").Add(new GridLayout { Spacing = new(6) });
        DressShip(formerPaint);
    }

    Blueprint Ship => UnitExperienceProgressData.Blueprint;

    void ShowPaints()
    {
        foreach (var code in UnitExperienceProgressData.RewardShortCodes.Select(PaintJobCode.Read)
            .Except(paints.Select(static paint => paint.Paint)).ToList())
        {
            var icon = Kit.Box(levelUpView.Owner, code.ToString()).Add(new PaintJobIcon());
            icon.Init(code);
            icon.Owner.Add(new Button()).Clicked += () => Wear(code);
            icon.Explained("Won with the new level. Tap to wear it.");
            paints.Add((code, icon));
        }
        // A ship of which three sail learns for three.
        var areMany = paints.Count > 2;
        (levelUpView.Rows, levelUpView.CellSize) = (areMany ? 2 : 1, new(areMany ? SmallIconSize : IconSize));
        levelUpView.Owner.Active = paints.Count > 0;
    }

    /// <summary>A second tap takes the paint off again.</summary>
    void Wear(PaintJobCode paint)
    {
        SoundManager.PlaySideButtonClick();
        var isWorn = PaintJobCode.Read(Ship.PreferredPaintJobShortCode) == paint;
        var chosen = isWorn ? formerPaint : paint;
        ShipLooks.Paint(Ship.UnitType, Ship.FleetType, Ship.UniqueBattleUnitId, chosen == default ? null : chosen.ToString());
        PaintJobManager.RemoveNewPaintJob(Ship.UnitType, Ship.FleetType, Ship.UniqueBattleUnitId, paint.ToString());
        ShowPaint();
    }

    /// <summary>Shows what the ship wears now.</summary>
    void ShowPaint()
    {
        var worn = PaintJobCode.Read(Ship.PreferredPaintJobShortCode);
        paints.ForEach(paint => paint.Icon.Choose(paint.Paint == worn));
        DressShip(worn);
    }

    void DressShip(PaintJobCode paint) => Ship.LoadPerspectiveSprite(image => perspective.Alive()?.Image = image, paint);
}
