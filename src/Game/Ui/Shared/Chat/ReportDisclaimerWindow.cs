namespace Quarvel.Corvane.Interface;

/// <summary>Says what a report is for, before somebody writes one.</summary>
public sealed class ReportDisclaimerWindow : Window<ReportDisclaimerWindow>
{
    public static void ShowWindow(WindowPriority priority) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Headline(body, "Windows/Report this player?", align: TextAlign.Center);
        Kit.Text(body, "Windows/What a report is for", align: TextAlign.Center);
        BuildButtons(body, count: 2);
    }

    protected override void Fill() => SetBottomButtons(
    [
        new(Texts.Of("Windows/About cheats"), static () => InstructionsWindow.ShowWindow(InstructionsBook.Cheating)),
        new(Texts.Of("Windows/Write it"), ChatView.ShowReportForm),
    ]);
}
