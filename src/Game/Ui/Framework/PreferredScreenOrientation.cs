namespace Quarvel.Corvane.Interface;

/// <summary>How the player holds his screen.</summary>
public enum PreferredScreenOrientation
{
    None = 0,
    Portrait = 1,
    Landscape = 2,
}
