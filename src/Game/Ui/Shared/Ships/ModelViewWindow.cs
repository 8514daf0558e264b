namespace Quarvel.Corvane.Interface;

/// <summary>A ship to look at from all sides.</summary>
public sealed class ModelViewWindow : Window<ModelViewWindow, ModelViewWindow.Shown>
{
    Label textHeadline = null!;
    ModelView modelView = null!;

    public static void ShowWindow(Blueprint ship, string? shortCodePaintJob, WindowPriority priority = WindowPriority.Alert) =>
        Open(new Shown(ship, shortCodePaintJob), priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        textHeadline = Kit.Headline(body, text: "", align: TextAlign.Center, name: "Name");
        modelView = Kit.Box(body, "Model").Sized(share: 1).Add(new ModelView { IsTurnedByHand = true });
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Shown request)
    {
        textHeadline.Text = request.Ship.GetLocalizedUnitTypeName();
        modelView.Init(request.Ship, request.ShortCodePaintJob);
    }

    public sealed record Shown(Blueprint Ship, string? ShortCodePaintJob);
}
