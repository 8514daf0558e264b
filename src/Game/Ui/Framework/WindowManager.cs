namespace Quarvel.Corvane.Interface;

/// <summary>Shows one window at a time, by urgency.</summary>
public static class WindowManager
{
    public static bool WindowIsVisible => false;
    public static void KillAllWindows() { }
}
