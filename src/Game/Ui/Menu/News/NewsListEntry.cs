namespace Quarvel.Corvane.Interface;

/// <summary>A piece of news: a line, and behind it the rest with a button that leads to what it is about.</summary>
public sealed class NewsListEntry : Component, IKeepsState
{
    const float MarkSize = 12;
    readonly NewsItem item;
    readonly SceneObject details;
    readonly SceneObject mark;

    NewsListEntry(SceneObject holder, NewsItem item, Action<NewsListEntry> tapped)
    {
        this.item = item;
        holder.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        holder.Add(new Column { Padding = new(16, 12, 16, 12), Spacing = Look.Gap });
        var head = Kit.Row(holder, "Head");
        Kit.Sign(head, SignOf(item.Type), item.Type == "alert" ? Look.Warning : item.Type == "reward" ? Look.Gold : Look.Foam);
        Kit.Entry(head, text: item.Headline, name: "Headline").Sized(0, share: 1);
        mark = Kit.Box(head, "Unread", MarkSize, MarkSize);
        mark.Add(new Picture { Image = Plates.Disc, Tint = Look.Alarm });
        mark.Active = !item.IsSeen;
        details = Kit.Column(holder, "Details");
        if (item.Description.Length > 0)
            Kit.Text(details, text: item.Description, name: "Description");
        if (HasAction)
            Kit.SecondaryButton(details, "Windows/Read more", Act, name: "Action");
        details.Active = false;
        holder.Add(new Button()).Clicked += () => tapped(this);
    }

    public static NewsListEntry Make(SceneObject list, NewsItem item, Action<NewsListEntry> tapped)
    {
        var holder = Kit.Box(list, "Entry");
        return holder.Add(new NewsListEntry(holder, item, tapped));
    }

    /// <summary>Whoever opens it has read it.</summary>
    public bool IsOpen
    {
        get => details.Active;
        set
        {
            details.Active = value;
            if (!value)
                return;
            mark.Active = false;
            Social.News.AddNewsSeen(item);
        }
    }

    object IKeepsState.State { get => IsOpen; set => IsOpen = (bool)value; }

    /// <summary>News may speak of windows that this version of the game does not have.</summary>
    bool HasAction => item.Action is { } action && (action.Type == "openUrl" || (action.Type == "openWindow" && WindowManager.HasWindow(action.Value)));

    static Icon SignOf(string type) => type switch { "alert" => Icon.Warning, "bulb" => Icon.Bulb, "reward" => Icon.Star, _ => Icon.Info };

    void Act()
    {
        var (type, value) = item.Action!.Value;
        Host.Current.Log.Info($"Process Action: {type} Value: {value}");
        if (type == "openUrl")
        {
            WebPage.Open(value);
            return;
        }
        WindowManager.OpenWindow(value);
        // Another window shows over the news, a panel behind them.
        if (WindowManager.CurrentWindow is NewsWindow)
            WindowManager.CloseCurrentWindow();
    }
}
