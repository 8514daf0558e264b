/*
 * Downloads a sound pack and its manifest one after the other while a progress window is open.
 * DownloadAssetBundle builds a record for both and starts DownloadUpdates, which lets a worker
 * save the content; Frame meanwhile shows the progress of the request in the shared field. The
 * installed record and asset version are stored in the player preferences when both files have
 * arrived, but the completion callback runs either way.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Fetches the two files of a sound pack, the pack and its manifest, and remembers their versions.</summary>
public sealed class DownloadSoundResourcesManager : Singleton<DownloadSoundResourcesManager>
{
    const string AssetVersionKey = "dwnldresmngr_av";
    const string InstalledUpdatesKey = "dwnldresmngr_instupd";
    /// <summary>
    /// Applies to one file at a time: 16 * 1024 * 1024 is 16,777,216 bytes.
    /// </summary>
    const int LargestPack = 16 * 1024 * 1024;
    /// <summary>
    /// Holds the latest request, so that Frame can read its progress and Destroyed can dispose of
    /// it.
    /// </summary>
    WebRequest? request;
    bool isShowingProgress;

    protected override bool IsLasting => false;

    /// <summary>What the server told at the last login.</summary>
    public static int ServerAssetVersion { get; set; }

    /// <summary>The server hears it at each login.</summary>
    public static int AssetVersion
    {
        get => PlayerPrefsWrapper.GetInt(AssetVersionKey);
        set => PlayerPrefsWrapper.SetInt(AssetVersionKey, value);
    }

    public static Record InstalledUpdates
    {
        // Text that cannot be read as a record counts as nothing installed. Changes to the
        // returned record last only once it is assigned back.
        get => Json.TryReadRecord(PlayerPrefsWrapper.GetString(InstalledUpdatesKey), out var installed) ? installed : [];
        set => PlayerPrefsWrapper.SetString(InstalledUpdatesKey, Json.Write(value));
    }

    /// <summary>Answers when both tries are over. Whether the pack is here now, <see cref="SoundPacks.HasDownloadedPack(string)"/> tells.</summary>
    public void DownloadAssetBundle(string shortCode, int assetVersion, Action? onComplete)
    {
        var pack = CreateRequestDict(shortCode, assetVersion);
        var manifest = CreateRequestDict(shortCode + ContentFile.Manifest, assetVersion);
        Run(DownloadUpdates(
            new Record
            {
                [GetAbsoluteShortCode(shortCode, pack)] = pack, [GetAbsoluteShortCode(shortCode + "_manifest", manifest)] = manifest,
            }, onComplete));
    }

    public static Record CreateRequestDict(string shortCode, int assetVersion) =>
        new() { ["v"] = (long)assetVersion, ["fn"] = shortCode, ["url"] = GetTotalUrl(shortCode) };

    public static string GetTotalUrl(string filename) => AssetBundleDownloadManager.Join("Android", "v1", "sfx", filename);

    /// <summary>
    /// "abc" with version 3 gives "abc_android_v3"; a record without "v" gives version 0.
    /// </summary>
    public static string GetAbsoluteShortCode(string shortCode, Record record) =>
        FormattableString.Invariant($"{shortCode}_android_v{new RecordReader(record).Int("v", 0)}");

    protected override void Frame()
    {
        if (request is { IsDone: false })
            ProgressBarWindow.SetProgressBar(request.Progress);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        request?.Dispose();
        CloseProgress();
    }

    IEnumerator<Wait> DownloadUpdates(Record batch, Action? onComplete)
    {
        ProgressBarWindow.ShowWindow(Texts.Of("System/downloading assets ..."), null);
        isShowingProgress = true;
        // The installed record is changed in memory during the loop and stored after it, so a
        // partly failed batch leaves the preferences untouched.
        var (store, installed, finished, hasFailed) = (ContentStore.Current, InstalledUpdates, 0, false);
        foreach (var record in batch.Values.Cast<Record>())
        {
            // Counts successes, not tries: after a failed first file the second still shows 0 of
            // 2.
            ProgressBarWindow.SetCounter(finished, batch.Count);
            var (name, address) = ((string)record["fn"]!, (string)record["url"]!);
            Constants.LogDebug($"Download: {name} url: {address}");
            string? saved = null;
            request = WebRequest.Get(address, content => Save(store, name, content), got => saved = got, sizeLimit: LargestPack, mayTakeLong: true);
            yield return Wait.Until(() => request.IsDone);
            // No saved name means failure, yet the loop goes on to the next file.
            if (saved is null)
            {
                hasFailed = true;
                continue;
            }
            finished++;
            // The pack alone is entered, under its short code; without "url" the entry keeps
            // version and name.
            if (!name.EndsWith(ContentFile.Manifest, StringComparison.Ordinal))
            {
                record.Remove("url");
                installed[name] = record;
            }
        }
        if (!hasFailed)
        {
            InstalledUpdates = installed;
            // Never lowers the version: with 7 stored and 5 from the server it stays 7.
            AssetVersion = Math.Max(AssetVersion, ServerAssetVersion);
        }
        // Closed before the callback, so a window which that opens is not closed here.
        CloseProgress();
        onComplete?.Invoke();
    }

    /// <summary>On the worker that has fetched it.</summary>
    static string Save(ContentStore store, string name, byte[] content)
    {
        // The manifest's suffix is cut off to seal the pack under its own name.
        if (name.EndsWith(ContentFile.Manifest, StringComparison.Ordinal))
            store.Seal(name[..^ContentFile.Manifest.Length], content);
        else
            store.Write(name, content);
        // The name is the sign of success: DownloadUpdates takes null for a failure.
        return name;
    }

    void CloseProgress()
    {
        // The flag makes a second call harmless: Destroyed after a finished download does not
        // close a progress window that is not from here.
        if (isShowingProgress)
            ProgressBarWindow.Close(false);
        isShowingProgress = false;
    }
}
