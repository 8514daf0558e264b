using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>Shows how far a download or its unpacking has come.</summary>
public sealed class ProgressBarWindow : Window<ProgressBarWindow>
{
    static int curDownloadMessageIndex;
    Label textStatus = null!;
    Label textCounter = null!;
    Label textDownloaded = null!;
    SceneObject goProgressIndicator = null!;
    TwoStepProgressBar progressBar = null!;

    public static void ShowWindow(string statusMessage, Action? closeCallback) => Request(WindowPriority.Alert, closeCallback, statusMessage);

    public static void SetStatus(string statusText)
    {
        if (Showing is not { WindowData: { } request } window)
            return;
        request.Parameters[0] = statusText;
        window.textStatus.Text = statusText;
    }

    /// <summary>The next of the texts that pass the time.</summary>
    public static void SetDownloadStatus()
    {
        SetStatus(Kit.Translate(curDownloadMessageIndex == 0 ? "Windows/download_message_1" : "Windows/download_message_2"));
        curDownloadMessageIndex = 1 - curDownloadMessageIndex;
    }

    public static void SetUnzipStatus() => SetStatus(Kit.Translate("Windows/unzip_message_1"));

    public static void SetCounter(int current, int max)
    {
        if (Showing is { } window)
            window.textCounter.Text = string.Create(CultureInfo.CurrentCulture, $"{current} / {max}");
    }

    /// <summary>A total below 0 is not known.</summary>
    public static void SetDownloaded(long bytes, long totalBytes)
    {
        if (Showing is { } window)
            window.textDownloaded.Text = Downloaded(totalBytes < 0 ? Megabytes(bytes) : $"{Megabytes(bytes)} / {Megabytes(totalBytes)}");
    }

    public static void ShowProgressIndicator(bool show)
    {
        if (Showing is { } window)
            window.goProgressIndicator.Active = show;
    }

    public static void SetProgressBar(float value) => Showing?.progressBar.SetBars(value, 0);

    public static void Close(bool instantly) => EndWait(instantly);

    protected override bool ShowsInstantly(WindowData request) => true;

    protected override void Fill(WindowData request)
    {
        textStatus.Text = (string)request.Parameters[0]!;
        if (!request.WasPresented)
        {
            textCounter.Text = textDownloaded.Text = "";
            progressBar.SetBars(0, 0);
        }
        HideCloseButton();
    }

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.08f, 0.4f), new(0.92f, 0.6f)));
        goProgressIndicator = Kit.Spinner(body);
        textStatus = Kit.Text(body, align: TextAlign.Center).Sized(share: 1);
        progressBar = Kit.Bar(body);
        var row = Kit.Row(body);
        textDownloaded = Kit.Note(row, name: "Downloaded").Sized(share: 1);
        textCounter = Kit.Note(row, align: TextAlign.Right, name: "Counter").Sized(share: 1);
    }

    static string Downloaded(string amount) =>
        QVHelper.GetLocalizedString("downloaded {amount}", new Dictionary<string, string?> { ["{amount}"] = amount }, "Windows") ?? amount;

    static string Megabytes(long bytes) => string.Create(CultureInfo.CurrentCulture, $"{bytes * 0.000001:F2} MB");
}

public sealed partial class WindowManager
{
    public static ProgressBarWindow ProgressBarWindow => Get<ProgressBarWindow>();
}
