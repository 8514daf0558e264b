namespace Quarvel.Corvane.UserEvents;

static class LinkExtensions
{
    /// <summary>The link with one more value in its query.</summary>
    public static string WithParameter(this string link, string name, string value) =>
        $"{link}{(link.Contains('?', StringComparison.Ordinal) ? '&' : '?')}{name}={Uri.EscapeDataString(value)}";
}
