namespace Quarvel.Corvane.Interface;

/// <summary>Explains what blueprints are and how one comes by them.</summary>
public sealed class BlueprintsInfoWindow : Window<BlueprintsInfoWindow>
{
    public static void ShowWindow(Action? closeCallback = null) => Open(WindowPriority.Alert, closeCallback);

    protected override void Build()
    {
        var body = BuildBody();
        Kit.Sign(body, Icon.Blueprint, Look.Foam, 64);
        Kit.Headline(body, "Windows/Blueprints", align: TextAlign.Center);
        Kit.Text(body, text: Texts.Of("FAQ/faq issue blueprints t1") + "\n\n" + Texts.Of("FAQ/faq issue blueprints t2"), align: TextAlign.Center);
        BuildButtons(body, count: 0);
    }
}
