namespace Quarvel.Corvane.UserEvents;

/// <summary>The server asks the player to renew the game, which he hears before he plays online.</summary>
public static class UserEventUpdateWarning
{
    static Record? warning;

    public static bool IsActive => warning is not null;

    public static void SetWarning(Record? told) => warning = told;

    public static void HandleUpdateWarning()
    {
        if (warning is null)
            return;
        var (told, link) = (new RecordReader(warning), QVProjectSettings.DownloadLink);
        TextWindow.ShowWindow(
            Say(told, "headline"), Say(told, "description"),
            link.Length == 0 ? null : [new(Texts.Of("Windows/Update"), () => WebPage.Open(link))]);
    }

    static string Say(RecordReader told, string part) => Markup.Escape(BackendErrors.Translate(told.Text(part) ?? ""));
}
