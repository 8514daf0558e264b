using System.Text;

namespace Quarvel.Corvane;

/// <summary>Another game of the house, with the names of its pictures and its name in the store.</summary>
public sealed record MoreGamesData(string GameName, string GameGenre, string Icon, string Banner, string GoogleId)
{
    /// <summary>A server that has such a list offers it with the pictures, as it offers other content.</summary>
    public const string List = "moregames.json";

    /// <summary>None without a list, or when it is damaged.</summary>
    public static IReadOnlyList<MoreGamesData> ReadAll()
    {
        try
        {
            return ContentStore.Current.Find(List) is { } path ? Forms.Read<MoreGamesData[]>(File.ReadAllText(path, Encoding.UTF8)) : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            Host.Current.Log.Warning($"The list of other games is not readable: {exception.Message}");
            return [];
        }
    }
}
