using System.Numerics;

namespace Brinewake.Engine;

/// <summary>What is said about an element when the pointer rests on it, whether it takes touches or not. The game shows it.</summary>
public sealed class Tooltip : Component
{
    public string Text { get; set; } = "";

    /// <summary>Makes more than words: it puts what it likes into the bubble, below the text.</summary>
    public Action<SceneObject>? Content { get; set; }

    /// <summary>The tooltip of what one sees at a place of the screen. Of several around each other it is the innermost.</summary>
    public static Tooltip? At(Vector2 screenPoint)
    {
        for (var at = Canvas.ElementAt(screenPoint, forTooltips: true)?.Owner; at is not null; at = at.Parent)
        {
            if (at.Get<Tooltip>() is { IsRunning: true } tooltip && (tooltip.Text.Length > 0 || tooltip.Content is not null))
                return tooltip;
        }
        return null;
    }
}
