namespace Quarvel.Corvane.Interface;

/// <summary>What the rated event is, when it runs, and who may take part.</summary>
public sealed class BattleRatedGameInfoWindow : Window<BattleRatedGameInfoWindow>
{
    public BattleRatedGameInfoWindow() => ReferenceWidthLandscape = 800;

    public static void ShowWindow(WindowPriority priority = WindowPriority.None) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Default with { Wide = new(new(0.05f, 0.2f), new(0.95f, 0.8f)) });
        Kit.Headline(body, "RATED EVENT", align: TextAlign.Center);
        var list = Kit.List(body, spacing: Look.Margin).Content!.Owner;
        Kit.Text(list, "Windows/desc_battleRatedGameInfo");
        BattleRatedInfoDisplay.Make(list);
        BuildButtons(body, count: 0);
    }
}
