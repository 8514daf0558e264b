namespace Quarvel.Corvane;

public static class MedalExtensions
{
    /// <summary>The medals as a record holds them.</summary>
    public static List<object?> ToDictionaryList(this IEnumerable<Medal> medals) => [.. medals.Select(static medal => medal.ToDictionary())];
}
