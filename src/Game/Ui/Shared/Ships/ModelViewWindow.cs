namespace Quarvel.Corvane.Interface;

/// <summary>A ship to look at from all sides.</summary>
public sealed class ModelViewWindow : Window<ModelViewWindow, ModelViewWindow.Shown>
{
    Label textHeadline = null!;
    ModelView modelView = null!;
    InfoIcon canBeTurned = null!;

    public static void ShowWindow(Blueprint ship, string? shortCodePaintJob, WindowPriority priority = WindowPriority.Alert) =>
        Open(new Shown(ship, shortCodePaintJob), priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        textHeadline = Kit.Headline(body, text: "", align: TextAlign.Center, name: "Name");
        modelView = Kit.Box(body, "Model").Sized(share: 1).Add(new ModelView { IsTurnedByHand = true });
        canBeTurned = InfoIcon.Make(modelView.Owner, Icon.Rotate);
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Shown request)
    {
        textHeadline.Text = request.Ship.GetLocalizedUnitTypeName();
        modelView.Init(request.Ship, request.ShortCodePaintJob);
        // A drawing lies still.
        canBeTurned.Owner.Active = request.Ship.IsCompleted;
    }

    public sealed record Shown(Blueprint Ship, string? ShortCodePaintJob);
}
