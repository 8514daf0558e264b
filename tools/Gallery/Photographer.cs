using Brinewake.Engine.Desktop;

namespace Brinewake.Gallery;

/// <summary>Takes pictures of a screen without anybody before it.</summary>
static class Photographer
{
    /// <summary>Each path is the beginning of the names of its pictures.</summary>
    public static void Save(IEnumerable<(Exhibit Exhibit, string Path)> wanted, IReadOnlyList<WindowShape> shapes, string? language)
    {
        DesktopWindow.TryOpen("Brinewake gallery", 1280, 720, isHidden: true);
        using var renderer = new Renderer();
        using var host = new HeadlessHost();
        Speech.Choose(language);
        foreach (var ((exhibit, path), (name, width, height)) in wanted.SelectMany(one => shapes.Select(shape => (one, shape))))
        {
            host.Screen.Resize(width, height);
            Guide.Instance.Show(exhibit);
            if (!host.StepUntil(static () => Guide.Instance.HasArrived, 120))
                throw new TimeoutException($"{exhibit.Name} does not come.");
            host.Step(seconds: 1);
            var file = $"{path}-{name}.png";
            File.WriteAllBytes(file, renderer.DrawToBitmap(width, height).ToPng());
            Console.WriteLine(file);
        }
        DesktopWindow.Close();
    }
}
