namespace Quarvel.Corvane.Interface;

/// <summary>Draws the news in their order. One of them is open at a time.</summary>
public sealed class NewsListController : Component
{
    readonly List<NewsListEntry> entries = [];

    public void Init()
    {
        foreach (var old in Owner.Children.ToArray())
            old.Destroy();
        entries.Clear();
        foreach (var item in Social.News.GetNews())
        {
            if (item.IsHeadline)
                HeadlineListEntry.Make(Owner).Init(item.Headline, Rgba.Clear);
            else
                entries.Add(NewsListEntry.Make(Owner, item, Choose));
        }
    }

    void Choose(NewsListEntry chosen)
    {
        if (entries.Exists(static entry => entry.IsOpen))
            SoundManager.PlayListEntryMinimize();
        if (!chosen.IsOpen)
            SoundManager.PlayListEntryMaximize();
        foreach (var entry in entries)
            entry.IsOpen = entry == chosen && !entry.IsOpen;
    }
}
