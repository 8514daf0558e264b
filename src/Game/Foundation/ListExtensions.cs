/*
 * Adds to a list in place or builds a new one: AddUnique returns the caller's own list for
 * chaining, comparing case-sensitively.
 */
namespace Quarvel.Corvane;

public static class ListExtensions
{
    public static List<string> AddUnique(this List<string> list, string value)
    {
        if (!list.Contains(value))
            list.Add(value);
        return list;
    }

    /// <summary>The medals as a record holds them.</summary>
    public static List<object?> ToDictionaryList(this IEnumerable<Medal> medals) => [.. medals.Select(static medal => medal.ToDictionary())];
}
