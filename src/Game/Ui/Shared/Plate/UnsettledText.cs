namespace Quarvel.Corvane.Interface;

/// <summary>Signs that settle one after the other and then begin anew, as if somebody tried to read a name.</summary>
public sealed class UnsettledText : Component
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(0.07);
    Label label = null!;
    string target = "";
    int settled;
    TimeSpan next;

    public static void Set(Label label, bool isUnsettled)
    {
        if (!isUnsettled && label.Owner.Get<UnsettledText>() is null)
            return;
        var text = label.Owner.GetOrAdd<UnsettledText>();
        (text.label, text.On) = (label, isUnsettled);
    }

    protected override void Frame()
    {
        if (Host.Current.Clock.Time < next)
            return;
        next = Host.Current.Clock.Time + pause;
        if (settled++ >= target.Length)
            (target, settled) = (RadioSilenceManager.GetEncryptedString(label.Text, 10, 20), 0);
        var open = target.Length - Math.Min(settled, target.Length);
        label.Text = target[..^open] + RadioSilenceManager.GetEncryptedString("", open, open);
    }
}
