namespace Quarvel.Corvane;

/// <summary>The sounds of the controls, the panels and the countdowns.</summary>
public static partial class SoundManager
{
    public static void PlayLargeButtonDown() { }
    public static void PlayLargeButtonUp() { }
    public static void PlaySmallSquareButtonDown() { }
    public static void PlaySmallSquareButtonUp() { }
    public static void PlayNormalButtonDown() { }
    public static void PlayNormalButtonUp() { }
    public static void PlayCheckSliderButtonSound(bool isOn) { }
    public static void PlayDefaultPanelTransitionIn() { }
    public static void PlayDefaultPanelTransitionOut() { }
}
