namespace Quarvel.Corvane.Interface;

/// <summary>Thanks the player after a reward. It never waits.</summary>
public sealed class ThanksWindow : Window<ThanksWindow>
{
    public static void ShowWindow(Action? closeCallback = null) => Open(WindowPriority.Alert, closeCallback);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Picture(body, Icons.Get(Icon.Trophy, 72), height: 72).Tint = Look.Gold;
        Kit.Headline(body, "Windows/Thank you!", align: TextAlign.Center);
        Kit.Text(body, "Windows/thanks_desc", align: TextAlign.Center);
        BuildButtons(body, count: 0);
    }
}
