using System.Globalization;
using System.Text;

namespace Quarvel.Corvane;

/// <summary>
/// Loads what the program does not hold ready: content by its key, and objects out of bundle files, one after the other. Whoever asks gets
/// his answer once; none when there is nothing to be had. What he gets is shared.
/// </summary>
public sealed class AssetBundleManager : Singleton<AssetBundleManager>
{
    readonly Dictionary<string, AssetBundle> dictLoadedBundles = [];
    readonly List<AssetBundleJob> queueJobs = [];
    bool forceClearCache;

    public bool AssetLoadingInProgress => queueJobs.Count > 0;

    /// <summary>Content that was loaded before is handed over within this call, and so is what the program builds itself.</summary>
    public static void LoadContentAsset(string key, Action<object?>? onComplete, AssetType assetType)
    {
        var assets = Host.Current.Assets;
        object? asset = null;
        Exception? failure = null;
        try
        {
            asset = assetType switch
            {
                AssetType.Sprite => assets.Load<Image>(key),
                AssetType.Asset => assets.Load<object>(key),
                _ => assets.Load<ObjectTemplate>(key),
            };
        }
        catch (Exception exception)
        {
            failure = exception;
        }
        if (asset is null)
            Host.Current.Log.Error(BuildContentErrorMessage(key, failure));
        onComplete?.Invoke(asset);
    }

    /// <summary>
    /// Asks for an object of a bundle file. Urgent ones overtake those that wait; the latest of them comes first. Nothing in the game calls it;
    /// <see cref="LoadContentAsset"/> does this.
    /// </summary>
    public void LoadAsset(
        string path, string? objectName, Action<object?>? onComplete, AssetType assetType, AssetLoadPriority priority = AssetLoadPriority.Normal)
    {
        var job = new AssetBundleJob(path, objectName, assetType, onComplete);
        if (queueJobs.Count > 0)
        {
            queueJobs.Insert(priority == AssetLoadPriority.High ? 0 : queueJobs.Count, job);
            return;
        }
        queueJobs.Add(job);
        Run(Work());
    }

    /// <summary>Closes the bundle files. Objects that were taken out of them stay.</summary>
    public void ClearCache()
    {
        Constants.LogDebug("[AssetBundleManager] Clear Cache");
        foreach (var bundle in dictLoadedBundles.Values)
            bundle.Dispose();
        dictLoadedBundles.Clear();
    }

    public static string BuildContentErrorMessage(string key, Exception? exception)
    {
        var text = new StringBuilder($"Content could not be loaded: key=\"{key}\"");
        if (exception is null)
            return text.Append(" (no exception details)").ToString();
        text.Append('\n');
        for (var indent = 0; exception is not null; exception = exception.InnerException, indent += 2)
            text.Append(' ', indent).Append(CultureInfo.InvariantCulture, $"[{exception.GetType().Name}] {exception.Message}\n");
        return text.ToString();
    }

    protected override void Awakened() => Host.Current.MemoryRanLow += ApplicationOnLowMemory;

    protected override void Destroyed()
    {
        Host.Current.MemoryRanLow -= ApplicationOnLowMemory;
        ClearCache();
    }

    void ApplicationOnLowMemory()
    {
        Host.Current.Log.Warning("AssetBundleManager: ApplicationLowOnMemory!");
        if (AssetLoadingInProgress)
            forceClearCache = true;
        else
            ClearCache();
    }

    IEnumerator<Wait> Work()
    {
        while (queueJobs.Count > 0)
        {
            var job = queueJobs[0];
            object? asset = null;
            if (!dictLoadedBundles.TryGetValue(job.AssetPath, out var bundle) && File.Exists(job.AssetPath))
            {
                var opening = Task.Run(() => AssetBundle.Open(job.AssetPath));
                yield return Wait.Until(() => opening.IsCompleted);
                bundle = ResultOf(opening, job);
                if (bundle is not null)
                    dictLoadedBundles[job.AssetPath] = bundle;
            }
            if (bundle is null)
                Host.Current.Log.Warning($"AssetBundle not found: {job.AssetPath}");
            else if (string.IsNullOrEmpty(job.AssetObjectName))
                Host.Current.Log.Error($"AssetObjectName is {job.AssetObjectName} for {job.AssetType} at path: {job.AssetPath}");
            else
            {
                var reading = Task.Run(() => bundle.Read(job.AssetObjectName, job.AssetType));
                yield return Wait.Until(() => reading.IsCompleted);
                asset = ResultOf(reading, job);
                if (asset is null)
                    Constants.LogDebug($"asset not found: {job.AssetObjectName} ... Load from Path:{job.AssetPath}");
            }
            Answer(job, asset);
            queueJobs.Remove(job);
        }
        if (!forceClearCache)
            yield break;
        forceClearCache = false;
        ClearCache();
    }

    static T? ResultOf<T>(Task<T> task, AssetBundleJob job) where T : class?
    {
        if (task.IsCompletedSuccessfully)
            return task.Result;
        Host.Current.Log.Warning($"{job.AssetPath} cannot be read: {task.Exception?.InnerException?.Message}");
        return null;
    }

    /// <summary>Whoever fails with his answer does not stop those behind him.</summary>
    static void Answer(AssetBundleJob job, object? asset)
    {
        try
        {
            job.CompleteAction?.Invoke(asset);
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error($"{job.AssetObjectName} could not be taken over", exception);
        }
    }
}
