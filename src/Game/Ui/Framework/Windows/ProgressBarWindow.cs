namespace Quarvel.Corvane.Interface;

/// <summary>Shows how far a download or its unpacking has come.</summary>
public sealed class ProgressBarWindow : WaitWindow<ProgressBarWindow, ProgressBarWindow.Progress>
{
    static int curDownloadMessageIndex;
    Label textCounter = null!;
    Label textDownloaded = null!;
    TwoStepProgressBar progressBar = null!;

    public static void ShowWindow(string statusMessage, Action? closeCallback) =>
        Wait(new Progress { Status = statusMessage }, closeCallback);

    /// <summary>The next of the texts that pass the time.</summary>
    public static void SetDownloadStatus()
    {
        SetStatus(Texts.Of(curDownloadMessageIndex == 0 ? "Windows/download_message_1" : "Windows/download_message_2"));
        curDownloadMessageIndex = 1 - curDownloadMessageIndex;
    }

    public static void SetUnzipStatus() => SetStatus(Texts.Of("Windows/unzip_message_1"));

    public static void SetCounter(int current, int max) =>
        Tell(progress => progress.Counter = $"{Figures.Write(current)} / {Figures.Write(max)}");

    /// <summary>A total below 0 is not known.</summary>
    public static void SetDownloaded(long bytes, long totalBytes) =>
        Tell(progress => progress.Downloaded =
            Downloaded(totalBytes < 0 ? Megabytes(bytes) : $"{Megabytes(bytes)} / {Megabytes(totalBytes)}"));

    public static void SetProgressBar(float value) => Tell(progress => progress.Part = value);

    protected override void Fill(Progress request)
    {
        base.Fill(request);
        (textCounter.Text, textDownloaded.Text) = (request.Counter, request.Downloaded);
        progressBar.SetBars(request.Part, 0);
    }

    protected override void Build(SceneObject body)
    {
        progressBar = Kit.Bar(body);
        var row = Kit.Row(body);
        textDownloaded = Kit.Note(row, name: "Downloaded").Sized(share: 1);
        textCounter = Kit.Note(row, align: TextAlign.Right, name: "Counter").Sized(share: 1);
    }

    static string Downloaded(string amount) => Texts.Of("Windows/downloaded {amount}", ("amount", amount));

    static string Megabytes(long bytes) => Texts.Of("Windows/{size} MB", ("size", Figures.Write(bytes * 0.000001, "F2")));

    /// <summary>How far it has come.</summary>
    public sealed class Progress : WaitData
    {
        internal string Counter { get; set; } = "";
        internal string Downloaded { get; set; } = "";
        internal float Part { get; set; }
    }
}
