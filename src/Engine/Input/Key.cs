/*
 * Names the presses in KeyInput; each but Space holds later input back until taken or the frame
 * ends.
 */
namespace Brinewake.Engine;

public enum Key
{
    Escape,
    Enter,
    Space,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    SelectAll,
    Copy,
    Cut,
    Paste,
}
