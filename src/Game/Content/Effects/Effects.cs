using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>Plays explosions and splashes on a board. They come from a pool and go back by themselves.</summary>
public static class Effects
{
    static readonly string[] hitSelection = ["MobileExplosion3D_5", "MobileExplosion3D_7", "MobileExplosion3D_11"];

    /// <summary>Lays an effect flat on the board, its upward direction towards the viewer.</summary>
    static readonly Vector3 towardsViewer = new(90, 0, 0);

    public static void PlayExplosion(Tile gridTile, float zOffset)
    {
        if (!Options.IsLowDisplaySettings)
            Play(Host.Current.Chance.Pick(hitSelection), gridTile, zOffset);
    }

    public static void PlayWaterSplash(Tile gridTile, float zOffset)
    {
        if (OceanEnvironment.IsEnabled)
            Play("ParticleSystemWaterSplash", gridTile, zOffset);
    }

    static void Play(string name, Tile tile, float zOffset)
    {
        if (!Host.Current.Assets.Has<ObjectTemplate>(name))
            return;
        var pool = Host.Current.Scenes.Find<EffectPool>() ?? new SceneObject(nameof(Effects)).Add(new EffectPool());
        var effect = pool.Lend(Host.Current.Assets.Load<ObjectTemplate>(name)!, tile.Grid.Owner);
        var at = tile.Pose.Position;
        (effect.Pose.Position, effect.Pose.Angles) = (new Vector3(at.X, at.Y, zOffset), towardsViewer);
        foreach (var particles in effect.GetAllInTree<Particles>())
            particles.Play();
    }
}
