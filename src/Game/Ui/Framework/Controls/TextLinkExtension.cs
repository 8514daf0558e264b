namespace Quarvel.Corvane.Interface;

/// <summary>The kinds of links that texts may carry, as [kind=value]words[/kind]. Others add theirs.</summary>
public static class TextLinkExtension
{
    static OrderedDictionary<string, LinkObject>? actions;

    public static OrderedDictionary<string, LinkObject> LinkAction => actions ??= new OrderedDictionary<string, LinkObject>
    {
        ["url"] = new() { Action = OpenPage },
        ["link_item"] = new(),
        ["link_player"] = new(),
    };

    public static void Follow(TextLink link)
    {
        if (LinkAction.TryGetValue(link.Kind, out var known))
            known.Action?.Invoke(link.Value);
    }

    /// <summary>Texts come from chat and news too: only pages of the web are opened, never files or other programs.</summary>
    static void OpenPage(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https")
            WebPage.Open(address);
        else if (address.Length > 0)
            Host.Current.Log.Warning($"The link is no web page: {address}");
    }
}
