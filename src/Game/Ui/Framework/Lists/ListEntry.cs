namespace Quarvel.Corvane.Interface;

/// <summary>
/// A row of a list. Its template puts the row's parts into the slots; the list fills them by their place there.
/// </summary>
public sealed class ListEntry : Component
{
    Action<ListEntry>? enableCallback;

    public SceneObject[] sceneObjects { get; init; } = [];
    public Visual[] images { get; init; } = [];
    public Label[] texts { get; init; } = [];
    public int[] integers { get; init; } = [];
    public float[] floats { get; init; } = [];
    public bool[] flags { get; init; } = [];
    public string[] strings { get; init; } = [];
    public Rgba[] colors { get; init; } = [];

    /// <summary>What the row stands for.</summary>
    public object? data { get; set; }
    public Action? callbackButton1 { get; set; }
    public Action? callbackButton2 { get; set; }
    public Action? callbackButton3 { get; set; }
    public Action? callbackButton4 { get; set; }
    public Action? callbackButton5 { get; set; }
    public Action? callbackButton6 { get; set; }

    /// <summary>Runs once, when the row shows next: only then its texts can be measured.</summary>
    public void SetCallbackOnEnable(Action<ListEntry>? callback) => enableCallback = callback;

    public void Button1Pressed() => callbackButton1?.Invoke();
    public void Button2Pressed() => callbackButton2?.Invoke();
    public void Button3Pressed() => callbackButton3?.Invoke();
    public void Button4Pressed() => callbackButton4?.Invoke();
    public void Button5Pressed() => callbackButton5?.Invoke();
    public void Button6Pressed() => callbackButton6?.Invoke();

    protected override void Enabled()
    {
        var callback = enableCallback;
        enableCallback = null;
        callback?.Invoke(this);
    }
}
