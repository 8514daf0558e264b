namespace Brinewake.Engine;

/// <summary>What the player's system does for the game. Without a desktop it does nothing, silently.</summary>
public class Platform
{
    /// <summary>The text that the player copied last.</summary>
    public virtual string Clipboard { get; set; } = "";

    /// <summary>Whether the system shows its own pointer over the game.</summary>
    public virtual bool ShowsCursor { get; set; } = true;

    /// <summary>Whether the screen is to stay on although the player only looks at it. Not every system can be asked.</summary>
    public virtual bool KeepsScreenOn { get; set; }

    /// <summary>Whether a mouse stands over the game.</summary>
    public virtual bool HasPointer => false;

    /// <summary>Whether this machine is connected to any other.</summary>
    public virtual bool HasNetwork => true;

    public virtual Keyring Keyring { get; } = new();

    /// <summary>Opens a web page or a mail in the player's own program. Anything but http, https and mailto is refused.</summary>
    public bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            Host.Current.Log.Warning($"Not opened, since it is no web or mail address: {address}");
            return false;
        }
        return Open(uri);
    }

    /// <summary>
    /// Lets the player choose a file with one of these endings; none when he does not. False when the system has no dialog for that: then
    /// nothing follows.
    /// </summary>
    public virtual bool PickFile(string title, IReadOnlyList<string> endings, Action<string?> picked) => false;

    /// <summary>Puts a copy of this picture among the player's own, and says where it lies; none when the disk refuses it.</summary>
    public virtual string? SavePicture(string file) => null;

    /// <summary>Raised when the game wants the player's device to shake. What has no motor for it does nothing.</summary>
    public event Action? Vibrating;

    public void Vibrate() => Vibrating?.Invoke();

    /// <summary>Whether the window stands as the player left it, so that the start need not turn it.</summary>
    public virtual bool HasWindowReturned { get; init; }

    /// <summary>Makes the window high or wide, as far as the screen has room for it.</summary>
    public virtual void TurnWindow(bool isHigh) { }

    /// <summary>Whether the player has the game before him: its window is open, and no other one stands in front.</summary>
    public virtual bool IsWatched => !Host.Current.IsMinimised;

    /// <summary>Shows the window before all others, also when it was minimised.</summary>
    public virtual void BringToFront() { }

    /// <summary>Shows a sentence outside of the game, for a player who is elsewhere.</summary>
    /// <param name="click">What the notice offers. Not every system shows it.</param>
    /// <param name="onClicked">Comes in a frame of the game, or never.</param>
    public virtual void Notify(string title, string text, string click, Action onClicked) { }

    protected virtual bool Open(Uri address) => false;
}
