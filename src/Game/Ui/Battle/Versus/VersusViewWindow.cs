namespace Quarvel.Corvane.Interface;

/// <summary>Both players after their match, large enough to see all that they wear.</summary>
public sealed class VersusViewWindow : Window<VersusViewWindow>
{
    const float Scale = 1.55f;
    VersusView view = null!;

    public static void ShowWindow() => Open();

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        body.Get<Column>()!.Align = new(0.5f);
        view = VersusView.Make(body, isWide: false, Scale);
        BuildButtons(body, count: 0);
    }

    protected override void Fill() => view.Init();
}
