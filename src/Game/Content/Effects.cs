namespace Quarvel.Corvane;

/// <summary>Explosions and splashes on a board.</summary>
public static class Effects
{
    public static void PlayExplosion(Tile tile, float depth) { }
    public static void PlayWaterSplash(Tile tile, float depth) { }
}
