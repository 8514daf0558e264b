namespace Quarvel.Corvane.Interface;

/// <summary>The scene's way back. In the menus each press uses up what it does, and the next panel gives it anew; a match keeps it.</summary>
public sealed class BackButton : Component
{
    static BackButton? instance;
    Action? cbOnPressed;

    /// <summary>Whether a press uses up the callback.</summary>
    public bool ResetCallback { get; init; } = true;

    public static BackButton? Instance => instance.Alive() ?? (instance = Host.Current.Scenes.Find<BackButton>(includeInactive: true));

    public static void SetCallback(Action? callback)
    {
        if (Instance is { } button)
            button.cbOnPressed = callback;
    }

    public static void Show(Action? callback)
    {
        SetCallback(callback);
        Instance?.PopIn();
    }

    public static void Show() => Find()?.PopIn();
    public static void Hide() => Find()?.PopOut();

    public void PopIn() => Owner.Active = true;
    public void PopOut() => Owner.Active = false;

    public void OnButtonBack()
    {
        var callback = cbOnPressed;
        if (ResetCallback)
            cbOnPressed = null;
        callback?.Invoke();
    }

    protected override void Created()
    {
        instance = this;
        Owner.Get<Button>()?.Clicked += OnButtonBack;
        Owner.Active = false;
    }

    static BackButton? Find()
    {
        if (Instance is null)
            Constants.LogDebug("No back button found!");
        return Instance;
    }
}
