namespace Quarvel.Corvane.Social;

/// <summary>What the news window shows: news that the server sent with the login, and what the game adds itself until it ends.</summary>
public static partial class News
{
    const string WatchedKey = "watchedNewsIds";
    static NewsItem[] onlineNews = [];
    static NewsItem[] localNews = [];

    public static event Action? On_NewsReceived;
    public static event Action? On_UnreadNewsCountChanged;

    public static int Count => onlineNews.Length + localNews.Length;
    public static LiveValue<int> Counted { get; } =
        new(static () => Count, static told => On_NewsReceived += told, static told => On_NewsReceived -= told);
    public static int UnreadCount => onlineNews.Concat(localNews).Count(static item => !item.IsSeen);

    /// <summary>The ids of the server's news that the player has opened, on whatever day.</summary>
    static List<int> WatchedNews
    {
        get => StoredDocument.Read(
            WatchedKey, static ids => Json.AsList(ids).ConvertAll(static id => QVHelper.SafeIntCast(id)), static () => []);
        set => StoredDocument.Write(WatchedKey, value);
    }

    public static void SetOnlineNews(List<object?> news)
    {
        var readable = new List<NewsItem>();
        foreach (var entry in news)
        {
            try
            {
                readable.Add(NewsItem.Read(Json.AsRecord(entry)));
            }
            catch (Exception exception) when (Json.IsDamage(exception))
            {
                Host.Current.Log.Warning($"Some news is not readable: {exception.Message}");
            }
        }
        onlineNews = [.. readable.OrderByDescending(static item => item.Id)];
        Announce();
    }

    public static void AddLocalNews(NewsItem item)
    {
        localNews = [.. localNews, item];
        Announce();
    }

    /// <summary>All news in their order, with headlines between them.</summary>
    public static List<NewsItem> GetNews()
    {
        var shown = new List<NewsItem>();
        foreach (var group in localNews.GroupBy(static item => item.Priority).OrderByDescending(static group => group.Key))
        {
            if (group.Key == AutoNews.CoreConceptPriority)
                shown.Add(new NewsItem(static () => Texts.Of("Social/Core concepts")) { IsHeadline = true });
            shown.AddRange(group);
        }
        if (onlineNews.Length > 0)
            shown.Add(new NewsItem(static () => Texts.Of("News")) { IsHeadline = true });
        shown.AddRange(onlineNews);
        return shown;
    }

    /// <summary>The player has opened this. What came from the server stays read for good.</summary>
    public static void AddNewsSeen(NewsItem item)
    {
        if (item.IsSeen)
            return;
        item.IsSeen = true;
        if (item.Id is { } id)
            WatchedNews = [.. WatchedNews, id];
        On_UnreadNewsCountChanged?.Invoke();
    }

    /// <summary>Takes all of the server's news for read.</summary>
    public static void ClearBadges()
    {
        WatchedNews = [.. WatchedNews.Union(onlineNews.Select(static item => item.Id!.Value))];
        MarkWatched();
        On_UnreadNewsCountChanged?.Invoke();
    }

    static void Announce()
    {
        MarkWatched();
        On_NewsReceived?.Invoke();
        On_UnreadNewsCountChanged?.Invoke();
    }

    static void MarkWatched()
    {
        var watched = WatchedNews;
        foreach (var item in onlineNews)
            item.IsSeen |= watched.Contains(item.Id!.Value);
    }
}
