using System.Diagnostics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>The services of a desktop. What it lacks is answered as if the player had declined.</summary>
sealed class DesktopPlatform : Platform
{
    public override string Clipboard
    {
        // An empty clipboard has no text at all, whatever the library's signature promises.
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public override bool ShowsCursor
    {
        get => !Raylib.IsCursorHidden();
        set
        {
            if (value)
                Raylib.ShowCursor();
            else
                Raylib.HideCursor();
        }
    }

    public override bool HasPointer => Raylib.IsCursorOnScreen();
    public override bool HasWindowReturned { get; init; }

    public override Keyring Keyring { get; } = OperatingSystem.IsLinux() ? new SecretTool() : new Keyring();

    public override void PickFile(string title, IReadOnlyList<string> endings, Action<string?> picked)
    {
        var patterns = string.Join(' ', endings.Select(static ending => $"*.{ending}"));
        var dialog =
            Start("zenity", "--file-selection", $"--title={title}", $"--file-filter={patterns}") ??
            Start("kdialog", "--title", title, "--getopenfilename", ".", patterns);
        if (dialog is null)
        {
            Host.Current.Log.WarnOnce("No file dialog was found (zenity or kdialog).");
            picked(null);
            return;
        }
        var host = Host.Current;
        dialog.StandardOutput.ReadToEndAsync().ContinueWith(
            read =>
            {
                dialog.Dispose();
                var path = read.Result.TrimEnd('\r', '\n');
                host.Post(() => picked(path.Length > 0 ? path : null));
            },
            TaskScheduler.Default);
    }

    public override void TurnWindow(bool isHigh) => DesktopWindow.Turn(isHigh);

    protected override bool Open(Uri address)
    {
        try
        {
            using var opened = Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception exception)
        {
            Host.Current.Log.Warning($"The system could not open {address.AbsoluteUri}: {exception.Message}");
            return false;
        }
    }

    static Process? Start(string program, params string[] arguments)
    {
        try
        {
            return Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, UseShellExecute = false });
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return null;
        }
    }
}
