namespace Quarvel.Corvane.Interface;

/// <summary>What one ship has learned in a match.</summary>
sealed class UnitProgressListEntry : Component
{
    const float PictureWidth = 120;
    const float BarHeight = 12;
    Label level = null!;
    Label xpTextOnProgressBar = null!;
    Label xpProgressText = null!;
    TwoStepProgressBar xpProgressBar = null!;

    public required UnitExperienceProgressData UnitExperienceProgressData { get; init; }

    public void UpdateEntry()
    {
        var (ship, progress) = (UnitExperienceProgressData.Blueprint, UnitExperienceProgressData);
        level.Text = Texts.Of("Level {level}", ("level", progress.Level));
        xpTextOnProgressBar.Text = ship.Experience.CurrentState + " XP";
        xpProgressText.Text = $"+ {QVHelper.GetScoreFormat(progress.XPProgress)} XP";
        xpProgressBar.SetBars(ship.Experience.FillValue, 0);
    }

    protected override void Created()
    {
        var ship = UnitExperienceProgressData.Blueprint;
        Kit.DressEntry(Owner);
        var perspective = Kit.Picture(Owner, null, PictureWidth, PictureWidth / 2, "Perspective");
        ship.LoadPerspectiveSprite(image => perspective.Alive()?.Image = image);
        var texts = Kit.Column(Owner, "Texts", 4).Sized(0, share: 1);
        var upper = Kit.Row(texts, "Upper");
        Kit.Subtitle(upper, text: ship.GetLocalizedUnitTypeName(), name: "Name").Sized(0, share: 1).Wraps = false;
        xpProgressText = Kit.Figure(upper, "", TextAlign.Right, "Gained").Sized(100);
        xpProgressText.Tint = Look.Gain;
        xpProgressBar = Kit.Bar(texts, BarHeight);
        var lower = Kit.Row(texts, "Lower");
        level = Kit.Note(lower, text: "", name: "Level").Sized(0, share: 1);
        level.Wraps = false;
        xpTextOnProgressBar = Kit.Note(lower, text: "", align: TextAlign.Right, name: "State").Sized(140);
        UpdateEntry();
    }
}
