/*
 * Adds a string unless the list already holds it, and returns the same list.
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
}
