namespace Quarvel.Corvane.Interface;

/// <summary>Explains what blueprints are and how one comes by them.</summary>
public sealed class BlueprintsInfoWindow : Window<BlueprintsInfoWindow>
{
    public static void ShowWindow(Action? closeCallback = null) => Open(WindowPriority.Alert, closeCallback);

    protected override void Build()
    {
        var body = BuildBody();
        var ships = Kit.Row(body, "Ships");
        ships.Get<Row>()!.Align = new(0.5f);
        foreach (var completion in (int[])[10, 55, 100])
            BlueprintListEntryTemplate.Make(ships, UnitType.Cruiser, FleetType.UK, completion);
        Kit.Headline(body, "Windows/Blueprints", align: TextAlign.Center);
        Kit.Text(body, text: Texts.Of("FAQ/faq issue blueprints t1") + "\n\n" + Texts.Of("FAQ/faq issue blueprints t2"), align: TextAlign.Center);
        BuildButtons(body, count: 0);
    }
}
