namespace Brinewake.Engine.Desktop;

/// <summary>A program of the desktop: one is at home with GNOME, the other with KDE.</summary>
sealed class LinuxFileDialog : FileDialog
{
    public override Task<string>? Open(string title, IReadOnlyList<string> endings)
    {
        var patterns = string.Join(' ', endings.Select(static ending => $"*.{ending} *.{ending.ToUpperInvariant()}"));
        var answer =
            DialogProgram.Ask("zenity", "--file-selection", $"--title={title}", $"--file-filter={patterns}") ??
            DialogProgram.Ask("kdialog", "--title", title, "--getopenfilename", ".", patterns);
        if (answer is null)
            Host.Current.Log.WarnOnce("No file dialog was found (zenity or kdialog).");
        return answer;
    }
}
