namespace Quarvel.Corvane;

/// <summary>Knows where content is fetched.</summary>
public static class AssetBundleDownloadManager
{
    static string urlAssets = "";

    /// <summary>The server itself, unless it names another place. Empty without a server.</summary>
    public static string UrlAssets
    {
        get => urlAssets.Length > 0 ? urlAssets : BAASManager.Address is { } server ? new Uri(server, Protocol.AssetPath).ToString() : "";
        set => urlAssets = value;
    }

    /// <summary>The address of something there.</summary>
    public static string Join(params ReadOnlySpan<string> parts) => $"{UrlAssets.TrimEnd('/')}/{string.Join('/', parts)}";
}
