namespace Quarvel.Corvane;

/// <summary>Finds the screens of the match; without a picture their silent twin stands in.</summary>
public static class MatchInterface
{
    static IMatchInterface? existing;

    public static IMatchInterface? Existing => existing is Component { IsDestroyed: true } ? null : existing;
    public static IMatchInterface Current => Existing ?? new SceneObject(nameof(SilentMatchInterface)).Add(new SilentMatchInterface());

    /// <summary>Called by the screens when they wake.</summary>
    public static void Use(IMatchInterface screens) => existing = screens;

    /// <summary>Called by the screens when they go, so that nothing keeps the whole match in memory.</summary>
    public static void Leave(IMatchInterface screens)
    {
        if (ReferenceEquals(existing, screens))
            existing = null;
    }
}
