namespace Quarvel.Corvane.Customization;

/// <summary>The coats of paint that exist and those that the player owns.</summary>
public static class PaintJobManager
{
    public static IReadOnlyList<string> GetAllPaintJobIds() => [];
    public static void Save() { }
}
