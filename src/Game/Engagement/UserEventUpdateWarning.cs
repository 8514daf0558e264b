using Quarvel.Corvane.Interface;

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
        var told = new RecordReader(warning);
        TextWindow.ShowWindow(
            Markup.Escape(told.Text("headline")), Markup.Escape(told.Text("description")),
            [new(Texts.Of("Windows/Update"), static () => Host.Current.Platform.OpenAddress(QVProjectSettings.DownloadLink))]);
    }
}
