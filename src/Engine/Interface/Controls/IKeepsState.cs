namespace Brinewake.Engine;

/// <summary>A control that the player sets: he scrolls it, types into it, turns its pages. See <see cref="ScreenState"/>.</summary>
public interface IKeepsState
{
    object State { get; set; }
}
