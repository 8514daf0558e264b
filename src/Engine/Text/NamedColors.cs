namespace Brinewake.Engine;

/// <summary>The colours that rich text may call by name.</summary>
static class NamedColors
{
    public static bool TryGet(string name, out Rgba color)
    {
        color = name switch
        {
            "white" => Rgba.White,
            "black" => Rgba.Black,
            "red" => new Rgba(1, 0, 0),
            "green" => new Rgba(0, 0.5f, 0),
            "lime" => new Rgba(0, 1, 0),
            "blue" => new Rgba(0, 0, 1),
            "yellow" => new Rgba(1, 1, 0),
            "orange" => new Rgba(1, 0.65f, 0),
            "grey" or "gray" => new Rgba(0.5f, 0.5f, 0.5f),
            "silver" => new Rgba(0.75f, 0.75f, 0.75f),
            "cyan" or "aqua" => new Rgba(0, 1, 1),
            "magenta" or "fuchsia" => new Rgba(1, 0, 1),
            "purple" => new Rgba(0.5f, 0, 0.5f),
            "brown" => new Rgba(0.65f, 0.16f, 0.16f),
            _ => Rgba.Clear,
        };
        return color != Rgba.Clear;
    }
}
