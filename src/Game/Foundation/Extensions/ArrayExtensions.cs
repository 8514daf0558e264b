namespace Quarvel.Corvane;

public static class ArrayExtensions
{
    /// <summary>A new array that begins with the item.</summary>
    public static T[] AddItemToArray<T>(this T[] original, T itemToAdd) => [itemToAdd, .. original];
    public static T[] DeleteItemAtIndex<T>(this T[] original, int index) => [.. original[..index], .. original[(index + 1)..]];
}
