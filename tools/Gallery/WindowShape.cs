namespace Brinewake.Gallery;

/// <summary>The size of a window in which screens are shown, in pixels.</summary>
public sealed record WindowShape(string Name, int Width, int Height)
{
    /// <summary>What most players have.</summary>
    public static IReadOnlyList<WindowShape> Usual { get; } = [new("high", 540, 960), new("wide", 1280, 720)];

    /// <summary>Reads sizes such as "1024x768,360x360".</summary>
    public static IReadOnlyList<WindowShape>? Parse(string sizes)
    {
        var shapes = new List<WindowShape>();
        foreach (var size in sizes.Split(','))
        {
            if (size.Split('x') is not [var wide, var high] || !int.TryParse(wide, out var width) || !int.TryParse(high, out var height) || width < 1
                || height < 1)
                return null;
            shapes.Add(new WindowShape(size, width, height));
        }
        return shapes;
    }
}
