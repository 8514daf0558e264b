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
        BuildButtons(body, count: 1);
    }

    // Waits for the chat: the way to the page about cheats in the help book.
    protected override void Fill() => SetBottomButtons([new TextButtonData(Texts.Of("Windows/Write it"), ChatView.ShowReportForm)]);
}
