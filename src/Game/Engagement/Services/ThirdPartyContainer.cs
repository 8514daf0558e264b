namespace Quarvel.Corvane.UserEvents;

/// <summary>
/// Holds what other makers add to an edition of the game, from the first visit to the menu on. This edition adds nothing.
/// </summary>
public sealed class ThirdPartyContainer : Singleton<ThirdPartyContainer>
{
    const string ActiveKey = "tpcOxyL";
    bool startsceneChecked;

    /// <summary>Puts the addition on the container's object; none without one.</summary>
    public static Action<SceneObject>? Add { get; set; }

    /// <summary>What the server may forbid.</summary>
    public static bool IsAllowed { get; set; } = true;

    /// <summary>Whether the player wants it.</summary>
    public static bool IsActive { get => PlayerPrefsWrapper.GetBool(ActiveKey, true); set => PlayerPrefsWrapper.SetBool(ActiveKey, value); }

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
