namespace Quarvel.Corvane.Interface;

/// <summary>Offers an hour in which each find holds more, some times a day, and tells how much of it is left.</summary>
public sealed class BonusHourEntry : Component
{
    Label description = null!;
    Label rest = null!;
    NormalButton button = null!;

    public void Refresh()
    {
        BlueprintBonus.Init();
        description.Text = BlueprintBonus.IsBonusActive
            ? BlueprintBonus.Description
            : Texts.Of("Windows/For an hour each find holds {bps} more", ("bps", BlueprintBonus.Bonus));
        button.IsInteractable = !BlueprintBonus.DailyLimitReached;
        ShowRest();
    }

    protected override void Created()
    {
        Owner.GetOrAdd<Column>().Spacing = Look.Gap;
        Kit.Sign(Owner, Icon.Clock, Look.Foam, 64);
        description = Kit.Text(Owner, text: "", align: TextAlign.Center, name: "Description");
        description.Owner.Sized(share: 1);
        rest = Kit.Note(Owner, text: "", align: TextAlign.Center, name: "Rest");
        button = Kit.SecondaryButton(
            Owner, "Windows/Watch a video", () => BlueprintBonus.WatchVideo(completed: this.WhileAlive(Refresh)), icon: Icon.Video)
            .Sized(height: Look.PrimaryHeight);
    }

    protected override void Tick()
    {
        if (BlueprintBonus.EndTime == 0)
            return;
        if (BlueprintBonus.IsBonusActive)
            ShowRest();
        else
            Refresh();
    }

    void ShowRest()
    {
        var text = BlueprintBonus.IsBonusActive
            ? QVHelper.GetTimerFormat((int)BlueprintBonus.RemainingTime.TotalSeconds)
            : BlueprintBonus.DailyLimitText;
        if (rest.Text != text)
            (rest.Text, rest.Tint) = (text, BlueprintBonus.IsBonusActive ? Look.Gain : Look.Quiet);
    }
}
