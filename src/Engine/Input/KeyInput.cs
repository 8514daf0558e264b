using System.Text;

namespace Brinewake.Engine;

/// <summary>
/// Keys that were pressed in this frame. A press has one receiver: who takes it acts on it, nobody else sees it. Of many that come at once,
/// each acts in a frame of its own, so that a letter behind a Tab is written where the Tab has led.
/// </summary>
public sealed class KeyInput
{
    readonly HashSet<Key> pressed = [];
    readonly StringBuilder typed = new();
    readonly List<Action> later = [];

    /// <summary>The field that the player types into.</summary>
    public TextField? Focus { get; internal set; }
    public bool IsShiftDown { get; set; }

    /// <summary>The characters typed in this frame.</summary>
    public string Typed => typed.Length == 0 ? "" : typed.ToString();

    /// <summary>The space bar also writes, and its space belongs to it.</summary>
    bool IsFull => pressed.Any(static key => key != Key.Space);

    public void Press(Key key) => Enter(() => pressed.Add(key));
    public void Type(string text) => Enter(() => typed.Append(text));

    /// <summary>Whether the press is still to be had.</summary>
    public bool IsPressed(Key key) => pressed.Contains(key);

    /// <summary>Takes the press, if nobody has yet. Ask only when you really act.</summary>
    public bool Take(Key key) => pressed.Remove(key);

    /// <summary>The field that is typed into comes first, so that its Enter and Escape do nothing else.</summary>
    internal void Update()
    {
        if (Focus.Alive() is not { } field)
            return;
        try
        {
            field.ReadKeys(this);
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error($"What was typed into {field.Owner.Path} could not be handled", exception);
        }
    }

    /// <summary>What has waited comes first in the next frame.</summary>
    internal void EndFrame()
    {
        pressed.Clear();
        typed.Clear();
        var waiting = later.ToArray();
        later.Clear();
        foreach (var input in waiting)
            Enter(input);
    }

    void Enter(Action input)
    {
        Host.Current.Pace.Wake();
        if (IsFull)
            later.Add(input);
        else
            input();
    }
}
