namespace Quarvel.Corvane;

/// <summary>
/// Pictures of players, fetched one after the other and kept in memory, the player's own also on the disk. Their addresses come from other
/// players, so only our own server is asked, and nothing large is taken.
/// </summary>
public sealed class ResourcesManager : Singleton<ResourcesManager>
{
    const double LongestDownload = 10;
    const int LargestFile = UploadFile.LongestContent;
    const int LargestSide = 1024;
    /// <summary>A megabyte each. Whoever looks through boards and lobbies for days would fill the memory with faces.</summary>
    const int MostKept = 100;
    /// <summary>Those that were wanted last stand at the end.</summary>
    readonly OrderedDictionary<string, Image> loadedResources = [];
    readonly List<ResourceFile> activeDownloads = [];
    bool isDownloading;

    /// <summary>Hands over the picture that is kept under this code, within the call when it is here; none when it does not come.</summary>
    public static void SetSprite(string shortCode, string url, Action<Image?>? callback, bool isOwn = false)
    {
        if (string.IsNullOrEmpty(url))
        {
            Constants.LogDebug("URL is Empty!");
            callback?.Invoke(null);
        }
        else if (callback is not null && GetResourceSprite(shortCode) is { } image)
            callback(image);
        else
            Instance.LoadResource(shortCode, url, callback, isOwn);
    }

    public static Image? GetResourceSprite(string shortCode)
    {
        if (Existing?.loadedResources is not { } loaded || !loaded.Remove(shortCode, out var image))
            return null;
        loaded.Add(shortCode, image);
        return image;
    }

    /// <summary>The next request fetches it anew.</summary>
    public static void DeleteResource(string shortCode) => Existing?.loadedResources.Remove(shortCode);

    void LoadResource(string shortCode, string url, Action<Image?>? callback, bool isOwn)
    {
        var file = activeDownloads.Find(file => file.ShortCode == shortCode);
        if (file is null)
            activeDownloads.Add(file = new ResourceFile(shortCode, url, isOwn ? KeptPortraits.Current : null, []));
        file.Callbacks.Add(callback);
        if (!isDownloading)
            Run(Download());
    }

    IEnumerator<Wait> Download()
    {
        isDownloading = true;
        while (activeDownloads.Count > 0)
        {
            var file = activeDownloads[0];
            yield return Wait.EndOfFrame;
            Image? image = null;
            if (file.Kept is { } kept)
            {
                var reading = Task.Run(() => kept.Find(file.Url) is { } content ? Read(content) : null);
                yield return Wait.Until(() => reading.IsCompleted);
                image = reading.IsCompletedSuccessfully ? reading.Result : null; // a damaged one is fetched anew
            }
            if (image is null && FindOnServer(file.Url) is { } address)
            {
                var request = WebRequest.Get(address, content => ReadAndKeep(content, file), got => image = got, LongestDownload, LargestFile);
                yield return Wait.Until(() => request.IsDone);
            }
            else if (image is null)
                Host.Current.Log.Info("A portrait that does not lie on our server is not fetched.");
            if (image is not null)
                loadedResources.TryAdd(file.ShortCode, image);
            if (loadedResources.Count > MostKept)
                loadedResources.RemoveAt(0);
            activeDownloads.RemoveAt(0);
            foreach (var callback in file.Callbacks)
                Host.Current.Post(() => callback?.Invoke(image)); // so that whoever fails does not stop the others
            yield return Wait.Frame;
        }
        isDownloading = false;
    }

    static PixelImage Read(byte[] content) => new(Bitmap.FromPng(content, LargestSide));

    static PixelImage ReadAndKeep(byte[] content, ResourceFile file)
    {
        var image = Read(content);
        file.Kept?.Keep(file.Url, content);
        return image;
    }

    /// <summary>Each process of the server has all pictures, so the one that has its turn is asked, whichever the address names.</summary>
    static string? FindOnServer(string url) => BAASManager.Address is { } server && Uri.TryCreate(url, UriKind.Absolute, out var address)
        && address.AbsolutePath.StartsWith(Protocol.FilePath, StringComparison.Ordinal) ? new Uri(server, address.AbsolutePath).ToString() : null;

    /// <summary>A picture on its way, and who waits for it.</summary>
    sealed record ResourceFile(string ShortCode, string Url, KeptPortraits? Kept, List<Action<Image?>?> Callbacks);
}
