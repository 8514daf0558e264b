namespace Brinewake.Engine;

public enum TextAlign
{
    Left,
    Center,
    Right,
}
