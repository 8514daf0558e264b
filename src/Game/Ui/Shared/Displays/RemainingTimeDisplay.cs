namespace Quarvel.Corvane.Interface;

/// <summary>Keeps the label beside it up to date while a time runs: <c>new RemainingTimeDisplay(() => QVHelper.GetRemainingTime(end))</c>.</summary>
public sealed class RemainingTimeDisplay(Func<string> write) : Component
{
    Label label = null!;
    long shownSecond;

    protected override void Created() => label = Owner.Get<Label>()!;
    protected override void Enabled() => label.Text = write();

    protected override void Frame()
    {
        var second = (long)Host.Current.Clock.RealTime.TotalSeconds;
        if (second == shownSecond)
            return;
        shownSecond = second;
        label.Text = write();
    }
}
