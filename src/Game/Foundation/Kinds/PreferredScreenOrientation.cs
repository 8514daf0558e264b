namespace Quarvel.Corvane.Interface;

/// <summary>How the player wants his window.</summary>
public enum PreferredScreenOrientation
{
    Auto = 0,
    Portrait = 1,
    Landscape = 2,
}
