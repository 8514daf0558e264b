namespace Quarvel.Corvane.UserEvents;

/// <summary>An emblem for everybody who comes at the turn of the year, once.</summary>
public static class UserEventChristmasPresent
{
    public const int EmblemId = 17008;
    static bool show;

    /// <summary>The server says that it is time.</summary>
    public static void SetEvent() => show = !TutorialManager.IsTutorialRunning && !Profile.Instance.Emblems.Has(EmblemId);

    public static void HandleEvent()
    {
        // Another device may have brought it since.
        if (show && !Profile.Instance.Emblems.Has(EmblemId))
            EmblemPresent.Give(PresentKind.Season, EmblemId);
        show = false;
    }
}
