using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>Plays explosions and splashes on a board. They come from a pool and go back by themselves.</summary>
public static class Effects
{
    static readonly string[] hitSelection = ["MobileExplosion3D_5", "MobileExplosion3D_7", "MobileExplosion3D_11"];

    /// <summary>Lays an effect flat on the board, its upward direction towards the viewer.</summary>
    static readonly Vector3 towardsViewer = new(90, 0, 0);

    public static void PlayExplosion(SceneObject board, Vector3 place)
    {
        if (!Options.IsLowDisplaySettings)
            Play(Host.Current.Chance.Pick(hitSelection), board, place);
    }

    public static void PlayWaterSplash(SceneObject board, Vector3 place)
    {
        if (OceanEnvironment.IsEnabled)
            Play("ParticleSystemWaterSplash", board, place);
    }

    static void Play(string name, SceneObject board, Vector3 place)
    {
        if (!Host.Current.Assets.Has<ObjectTemplate>(name))
            return;
        var pool = Host.Current.Scenes.Find<EffectPool>() ?? new SceneObject(nameof(Effects)).Add(new EffectPool());
        var effect = pool.Lend(Host.Current.Assets.Load<ObjectTemplate>(name)!, board);
        (effect.Pose.Position, effect.Pose.Angles) = (place, towardsViewer);
        foreach (var particles in effect.GetAllInTree<Particles>())
            particles.Play();
    }
}
