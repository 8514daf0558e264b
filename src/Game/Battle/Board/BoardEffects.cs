namespace Quarvel.Corvane;

public static class BoardEffects
{
    extension(Effects)
    {
        public static void PlayExplosion(Tile gridTile, float zOffset) =>
            Effects.PlayExplosion(gridTile.Grid.Owner, gridTile.Pose.Position with { Z = zOffset });

        public static void PlayWaterSplash(Tile gridTile, float zOffset) =>
            Effects.PlayWaterSplash(gridTile.Grid.Owner, gridTile.Pose.Position with { Z = zOffset });
    }
}
