namespace Quarvel.Corvane;

public static class BoardEffects
{
    /// <summary>Low above the water, so that a camera beside a ship sees her burn and not the air.</summary>
    public const float Depth = -0.35f;

    extension(Effects)
    {
        public static void PlayExplosion(Tile gridTile, float zOffset) =>
            Effects.PlayExplosion(gridTile.Grid.Owner, gridTile.Pose.Position with { Z = zOffset });

        public static void PlayWaterSplash(Tile gridTile, float zOffset) =>
            Effects.PlayWaterSplash(gridTile.Grid.Owner, gridTile.Pose.Position with { Z = zOffset });
    }
}
