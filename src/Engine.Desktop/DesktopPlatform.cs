using System.Diagnostics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>The services of a desktop. What it lacks is answered as if the player had declined.</summary>
sealed class DesktopPlatform : Platform, IDisposable
{
    readonly NoticeTool notices = new();
    readonly ScreenLight screenLight = new();
    readonly FileDialog dialogs = FileDialog.OfSystem();

    /// <summary>False while the run has begun and its window is still opening.</summary>
    public bool HasWindow { get; set; }

    public override string Clipboard
    {
        // An empty clipboard has no text at all, whatever the library's signature promises.
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public override bool ShowsCursor
    {
        get;
        set
        {
            field = value;
            WithWindow(value ? Raylib.ShowCursor : Raylib.HideCursor);
        }
    } = true;

    public override bool KeepsScreenOn
    {
        get;
        set
        {
            if (field != value)
                screenLight.Keep(field = value);
        }
    }

    public override bool HasPointer => HasWindow && Raylib.IsCursorOnScreen();
    public override bool HasWindowReturned { get; init; }

    public override bool HasNetwork => System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable();

    public override Keyring Keyring { get; } =
        OperatingSystem.IsWindows() ? new WindowsCredentials() : OperatingSystem.IsMacOS() ? new MacKeychain() : new SecretTool();

    public override bool PickFile(string title, IReadOnlyList<string> endings, Action<string?> picked)
    {
        if (dialogs.Open(title, endings) is not { } answer)
            return false;
        var host = Host.Current;
        answer.ContinueWith(
            chosen =>
            {
                var path = chosen.IsCompletedSuccessfully ? chosen.Result : "";
                host.Post(() => picked(path.Length > 0 ? path : null));
            },
            TaskScheduler.Default);
        return true;
    }

    public override string? SavePicture(string file)
    {
        try
        {
            var folder = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create);
            if (folder.Length == 0)
                folder = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
            var path = Path.Combine(folder, "Brinewake" + Path.GetExtension(file));
            File.Copy(file, path, overwrite: true);
            return path;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Host.Current.Log.Warning($"A picture could not be saved: {exception.Message}");
            return null;
        }
    }

    public override void TurnWindow(bool isHigh) => WithWindow(() => DesktopWindow.Turn(isHigh));

    /// <summary>Whoever has just started the game waits for its window.</summary>
    public override bool IsWatched => !HasWindow || DesktopWindow.IsInFront;

    public override void BringToFront() => WithWindow(DesktopWindow.BringToFront);

    public override void Notify(string title, string text, string click, Action onClicked) => notices.Show(title, text, click, onClicked);

    public void Dispose() => notices.Dispose();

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

    /// <summary>At once, or in the first frame that has a window.</summary>
    void WithWindow(Action act)
    {
        if (HasWindow)
            act();
        else
            Host.Current.Post(() => WithWindow(act));
    }
}
