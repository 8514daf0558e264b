using System.Text;

namespace Brinewake.Engine;

/// <summary>Keys that were pressed in this frame. A press has one receiver: who takes it acts on it, nobody else sees it.</summary>
public sealed class KeyInput
{
    readonly HashSet<Key> pressed = [];
    readonly StringBuilder typed = new();

    /// <summary>The field that the player types into.</summary>
    public TextField? Focus { get; internal set; }
    public bool IsShiftDown { get; set; }

    /// <summary>The characters typed in this frame.</summary>
    public string Typed => typed.Length == 0 ? "" : typed.ToString();

    public void Press(Key key)
    {
        Host.Current.Pace.Wake();
        pressed.Add(key);
    }

    public void Type(string text)
    {
        Host.Current.Pace.Wake();
        typed.Append(text);
    }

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

    internal void EndFrame()
    {
        pressed.Clear();
        typed.Clear();
    }
}
