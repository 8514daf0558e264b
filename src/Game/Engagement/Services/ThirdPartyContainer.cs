namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// Holds what other makers add to an edition of the game, from the first visit to the menu on. This edition adds nothing.
/// </summary>
public sealed class ThirdPartyContainer : Singleton<ThirdPartyContainer>
{
    bool startsceneChecked;

    /// <summary>Puts the addition on the container's object; none without one.</summary>
    public static Action<SceneObject>? Add { get; set; }

    /// <summary>What the server may forbid.</summary>
    public static bool IsAllowed { get; set; } = true;

    public static void OnStartSceneStart()
    {
        if (Add is null || Instance.startsceneChecked)
            return;
        Instance.startsceneChecked = true;
        if (IsAllowed && !UserFlags.HasAdsRemoved)
            Add(Instance.Owner);
        else
            Constants.LogDebug("Nothing of other makers is wanted here.");
    }
}
