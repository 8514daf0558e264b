using System.Text;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Brings what the server offers beside the program: at the start what every game needs, and the voices that the player has chosen. Nothing
/// that fails here stops anybody: the game goes on with what it has.
/// </summary>
public sealed class ContentDownloadManager : Singleton<ContentDownloadManager>
{
    const string Preload = "preload";
    const string Checking = "... downloading new or missing assets";

    /// <summary>In seconds. From far away even the catalogue takes some, and may come when the start no longer waits for it.</summary>
    const double LongestSilence = 8;
    const int LargestCatalogue = 4 * 1024 * 1024;
    const int LargestFile = 64 * 1024 * 1024;

    /// <summary>How long the start waits for files. The rest comes beside the game.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);
    ContentCatalogue? catalogue;
    (string Address, WebRequest Request)? question;

    static bool HasServer => BAASManager.HasInternet && !BAASManager.IsOfflineMode && AssetBundleDownloadManager.UrlAssets.Length > 0;

    static TimeSpan Now => Host.Current.Clock.RealTime;

    /// <summary>Asks what the server offers while it still signs the player in: the start then waits for both at once.</summary>
    public static void AskAhead()
    {
        if (HasServer)
            Instance.Ask();
    }

    /// <summary>Answers once, whatever happens. What comes after that is told to the other one.</summary>
    public static void HandleContentDependenciesDownload(Action onComplete, Action? onLate = null)
    {
        if (HasServer)
        {
            BootInterfaceManager.SetProgressionStatusText(Checking);
            Instance.Run(Instance.DownloadContentDependenciesIfNeeded(onComplete, onLate));
            return;
        }
        BootInterfaceManager.SetProgressionStatusText(Checking + " - aborting: no internet connection!");
        Finish(onComplete);
    }

    /// <summary>The same without a window, and without the voices; nobody waits for it.</summary>
    public static void DownloadInBackground(Action onComplete)
    {
        if (HasServer)
            Instance.Run(Instance.DownloadUnseen(onComplete));
        else
            Finish(onComplete);
    }

    /// <summary>Brings one sound pack, and answers when that is over.</summary>
    public static void DownloadSoundAndMusicContent(string shortCode, Action onComplete) =>
        Instance.Run(Instance.DownloadPack(shortCode, onComplete));

    /// <summary>How many bytes of a label are still missing on this machine.</summary>
    public static void GetDownloadSizeForLabel(string label, Action<long>? onComplete, Action<string>? onError) =>
        Instance.Run(Instance.MeasureMissing(label, onComplete, onError));

    IEnumerator<Wait> DownloadContentDependenciesIfNeeded(Action onComplete, Action? onLate)
    {
        var (until, isOver) = (Now + patience, false);
        Run(DownloadAll());
        yield return Wait.Until(() => isOver || Now >= until);
        Finish(onComplete);
        if (isOver)
            yield break;
        yield return Wait.Until(() => isOver);
        Finish(onLate);

        IEnumerator<Wait> DownloadAll()
        {
            yield return Wait.For(Run(FetchCatalogue()));
            yield return Wait.For(Run(DownloadContent(Preload, "System/Downloading required assets", until)));
            yield return Wait.For(Run(DownloadPack(SoundPacks.SelectedSoundPackShortCode, () => isOver = true, until)));
        }
    }

    IEnumerator<Wait> DownloadUnseen(Action onComplete)
    {
        yield return Wait.For(Run(FetchCatalogue()));
        yield return Wait.For(Run(DownloadContent(Preload, null)));
        Finish(onComplete);
    }

    IEnumerator<Wait> DownloadPack(string shortCode, Action onComplete, TimeSpan? until = null)
    {
        foreach (var label in SoundPacks.GetContentLabelsForDependencies(shortCode))
        {
            if (catalogue is null)
                yield return Wait.For(Run(FetchCatalogue()));
            yield return Wait.For(Run(DownloadContent(label, "System/Downloading missing sound assets", until)));
        }
        onComplete();
    }

    IEnumerator<Wait> MeasureMissing(string label, Action<long>? onComplete, Action<string>? onError)
    {
        if (catalogue is null)
            yield return Wait.For(Run(FetchCatalogue()));
        if (catalogue is null)
        {
            onError?.Invoke("The server offers nothing.");
            yield break;
        }
        var finding = FindMissing(label);
        yield return Wait.Until(() => finding.IsCompleted);
        onComplete?.Invoke(finding.Result.Sum(static file => file.Size));
    }

    /// <summary>Without an answer the earlier one still holds.</summary>
    IEnumerator<Wait> FetchCatalogue()
    {
        var request = Ask();
        yield return Wait.Until(() => request.IsDone);
        question = null;
    }

    /// <summary>The question that is under way, unless the sign-in has named another place since.</summary>
    WebRequest Ask()
    {
        var address = AssetBundleDownloadManager.Join(ContentCatalogue.Name);
        if (question is { } asked && asked.Address == address)
            return asked.Request;
        question?.Request.Dispose();
        var request = WebRequest.Get(
            address, static text => Forms.Read<ContentCatalogue>(Encoding.UTF8.GetString(text)), found => catalogue = found ?? catalogue,
            LongestSilence, LargestCatalogue, mayTakeLong: true);
        question = (address, request);
        return request;
    }

    /// <summary>With a message the player waits in a window, until that time at the longest.</summary>
    IEnumerator<Wait> DownloadContent(string label, string? message, TimeSpan? until = null)
    {
        var finding = FindMissing(label);
        yield return Wait.Until(() => finding.IsCompleted);
        var missing = finding.Result;
        if (missing.Length == 0)
            yield break;
        var line = message is null || Now >= until ? DownloadLine.Make() : null;
        if (line is null)
            ProgressBarWindow.ShowWindow(Texts.Of(message!), null);
        var (store, done, total) = (ContentStore.Current, 0L, missing.Sum(static file => file.Size));
        for (var i = 0; i < missing.Length; i++)
        {
            var (file, heard, progress, isSaved) = (missing[i], Now, 0f, false);
            BootInterfaceManager.SetProgressionStatusText(Checking, FormattableString.Invariant($" {i + 1} / {missing.Length}"));
            var request = WebRequest.Get(
                AssetBundleDownloadManager.Join(file.Name), content => Save(store, file, content), got => isSaved = got is not null, LongestSilence,
                (int)Math.Min(file.Size, LargestFile), mayTakeLong: true);
            while (!request.IsDone)
            {
                if (request.Progress > progress)
                    (heard, progress) = (Now, request.Progress);
                if (line is null && Now >= until)
                {
                    ProgressBarWindow.Close(false);
                    line = DownloadLine.Make();
                }
                ShowProgress(done + (long)(request.Progress * file.Size), total, line);
                yield return Wait.Frame;
            }
            done += file.Size;
            // A wrong file is no reason to leave the others; a silent server would cost who waits the same time for each of them.
            if (!isSaved && line is null && (Now - heard).TotalSeconds >= LongestSilence / 2)
                break;
        }
        if (line is null)
            ProgressBarWindow.Close(false);
        else
            line.Owner.Destroy();
    }

    static void ShowProgress(long done, long total, DownloadLine? line)
    {
        if (line is not null)
        {
            line.Tell(done, total);
            return;
        }
        ProgressBarWindow.SetProgressBar(done / Math.Max(1f, total));
        ProgressBarWindow.SetDownloaded(done, total);
    }

    Task<ContentFile[]> FindMissing(string label)
    {
        var (offered, store) = (catalogue?.Files ?? [], ContentStore.Current);
        return Task.Run(() => Array.FindAll(offered, file => file.Label == label && !store.Holds(file)));
    }

    /// <summary>On the worker. A picture that cannot be drawn is refused here, before anybody wants to see it.</summary>
    static ContentFile Save(ContentStore store, ContentFile file, byte[] content)
    {
        if (file.Name.EndsWith(ContentStore.Picture, StringComparison.Ordinal))
            _ = Bitmap.FromPng(content);
        store.Save(file, content);
        return file;
    }

    static void Finish(Action? onComplete)
    {
        ContentStore.Current.PutBefore(Host.Current.Assets);
        onComplete?.Invoke();
    }
}
