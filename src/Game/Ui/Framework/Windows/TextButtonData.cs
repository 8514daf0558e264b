namespace Quarvel.Corvane.Interface;

/// <summary>A bottom button as a caller describes it: a title in the player's language, and what it does once the window has closed.</summary>
public sealed class TextButtonData
{
    /// <summary>A closing entry is no button: it says what closing the window does, and names the close button.</summary>
    public TextButtonData(string title, Action? callback = null, bool isClose = false) =>
        (ButtonTitle, ButtonCallback, IsCloseButton) = (title, callback, isClose);

    /// <summary>The callback gets the window's own object, such as the chosen entry.</summary>
    public TextButtonData(string title, Action<object?> paramCallback) => (ButtonTitle, ButtonParamCallback) = (title, paramCallback);

    public string ButtonTitle { get; }
    public Action? ButtonCallback { get; }
    public Action<object?>? ButtonParamCallback { get; }
    public bool IsCloseButton { get; }

    /// <summary>Whether something is lost for good. Such a button has a colour of its own, and no key presses it.</summary>
    public bool IsFinal { get; init; }
}
