using System.Numerics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Translates the mouse into a finger.</summary>
sealed class MouseReader
{
    const float WheelStep = 80;
    const int Finger = 0;
    readonly PressCounter presses = new();
    readonly MissedClicks missed = new();
    bool isPressed;

    public void Read(TouchInput touches, int screenHeight)
    {
        var mouse = Raylib.GetMousePosition();
        var at = new Vector2(mouse.X, screenHeight - mouse.Y);
        if (Raylib.IsMouseButtonPressed(MouseButton.Left) && !isPressed)
        {
            isPressed = true;
            touches.Down(Finger, at);
        }
        else if (isPressed || at != touches.Pointer)
            touches.Move(Finger, at);
        // A release outside the window may come without its event.
        if (isPressed && !Raylib.IsMouseButtonDown(MouseButton.Left))
        {
            isPressed = false;
            touches.Up(Finger, at);
        }
        if (missed.Look(presses.Take(), Raylib.IsMouseButtonPressed(MouseButton.Left), isPressed, Raylib.IsCursorOnScreen()))
        {
            touches.Down(Finger, at);
            touches.Up(Finger, at);
        }
        if (Raylib.GetMouseWheelMove() is var wheel and not 0)
            touches.Wheel(wheel * WheelStep);
    }
}
