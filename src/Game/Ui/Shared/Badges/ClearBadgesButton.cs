namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player be done with what is new at once, without looking at each.</summary>
public static class ClearBadgesButton
{
    public static NormalButton Make(SceneObject parent) => Kit.SecondaryButton(parent, "Mark all as seen", OnButtonClearBadges);

    public static void OnButtonClearBadges() => TextWindow.ShowWindow(
        "", Texts.Of("Windows/title_clearBadges"),
        [
            new TextButtonData(Texts.Of("Windows/No"), isClose: true),
            new TextButtonData(Texts.Of("Windows/Yes"), static () => ClearBadges(paintJobs: true, blueprints: true, news: true, emblems: true)),
        ],
        priority: WindowPriority.Alert);

    public static void ClearBadges(bool paintJobs = false, bool blueprints = false, bool news = false, bool emblems = false)
    {
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            if (paintJobs)
                PaintJobManager.ClearNewPaintJobs();
            if (blueprints)
                MarkSeen(Profile.Instance.Blueprints, static blueprint => blueprint.IsNewShip,
                    static blueprint => blueprint.State = BlueprintState.UnlockedAndWatched);
            if (news)
                News.ClearBadges();
            if (emblems)
                MarkSeen(Profile.Instance.Emblems, static emblem => emblem.IsNew, static emblem => emblem.IsNew = false);
        });
        BadgeController.ForceUpdateBadges();
    }

    static void MarkSeen<TKey, T>(OwnedThings<TKey, T> things, Func<T, bool> isNew, Action<T> mark) where TKey : notnull where T : class
    {
        things.Where(isNew).ToList().ForEach(mark);
        things.Save();
    }
}
