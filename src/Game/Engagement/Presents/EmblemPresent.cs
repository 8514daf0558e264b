namespace Quarvel.Corvane.UserEvents;

/// <summary>Emblems that the game gives away by itself.</summary>
public static class EmblemPresent
{
    /// <summary>In the content of such a present.</summary>
    public const string EmblemKey = "emblem";

    public static void Give(PresentKind kind, int emblemId) =>
        Book(emblemId, () => Presents.Note(kind, new() { [EmblemKey] = (long)emblemId }));

    /// <summary>The emblem and the note that tells of it come together or not at all.</summary>
    public static void Book(int emblemId, Action note)
    {
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            Profile.Instance.Emblems.Add(new Emblem(emblemId) { OwnType = DurableOwnType.Gifted, IsNew = true });
            note();
        });
        BAASManager.SynchronizeDecorations();
    }
}
