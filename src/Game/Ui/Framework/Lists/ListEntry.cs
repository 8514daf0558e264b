namespace Quarvel.Corvane.Interface;

/// <summary>
/// A row of a list. Its template puts the row's parts into the slots; the list fills them by their place there.
/// </summary>
public sealed class ListEntry : Component
{
    Action<ListEntry>? enableCallback;

    public SceneObject[] SceneObjects { get; init; } = [];
    public Visual[] Images { get; init; } = [];
    public Label[] Texts { get; init; } = [];
    public int[] Integers { get; init; } = [];
    public float[] Floats { get; init; } = [];
    public bool[] Flags { get; init; } = [];
    public string[] Strings { get; init; } = [];
    public Rgba[] Colors { get; init; } = [];

    /// <summary>What the row stands for.</summary>
    public object? Data { get; set; }
    public Action? CallbackButton1 { get; set; }
    public Action? CallbackButton2 { get; set; }
    public Action? CallbackButton3 { get; set; }
    public Action? CallbackButton4 { get; set; }
    public Action? CallbackButton5 { get; set; }
    public Action? CallbackButton6 { get; set; }

    /// <summary>Runs once, when the row shows next: only then its texts can be measured.</summary>
    public void SetCallbackOnEnable(Action<ListEntry>? callback) => enableCallback = callback;

    public void Button1Pressed() => CallbackButton1?.Invoke();
    public void Button2Pressed() => CallbackButton2?.Invoke();
    public void Button3Pressed() => CallbackButton3?.Invoke();
    public void Button4Pressed() => CallbackButton4?.Invoke();
    public void Button5Pressed() => CallbackButton5?.Invoke();
    public void Button6Pressed() => CallbackButton6?.Invoke();

    protected override void Enabled()
    {
        var callback = enableCallback;
        enableCallback = null;
        callback?.Invoke(this);
    }
}
