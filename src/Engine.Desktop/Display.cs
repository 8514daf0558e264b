using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Looks whether a window can be opened at all. The window library ends the whole process when it finds no display,
/// so it must not be asked.
/// </summary>
public static unsafe partial class Display
{
    /// <summary>
    /// Kept until the process ends: a server without a desktop starts anew when its last guest leaves, and would take a window
    /// that opens at that moment with it.
    /// </summary>
    static nint connection;

    /// <summary>What stands in the way of a window, in a sentence for the player; none when nothing does.</summary>
    public static string? FindObstacle()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        if (!NativeLibrary.TryLoad("libX11.so.6", out var x11))
            return "The library libX11 is missing, without which no window can be opened.";
        if (!NativeLibrary.TryLoad("libGL.so.1", out var gl))
            return "The library libGL is missing, without which nothing can be drawn.";
        var open = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
        var query = (delegate* unmanaged<nint, int*, int*, int>)NativeLibrary.GetExport(gl, "glXQueryExtension");
        if (connection == 0)
            connection = open(0);
        if (connection == 0)
            return "There is no display to open a window on. Start the program from within a desktop session.";
        int errors, events;
        return query(connection, &errors, &events) != 0 ? null : "The display cannot draw with OpenGL.";
    }

    /// <summary>
    /// Whether a graphics card draws. Where the processor has to, smooth edges would cost a third of the frames. Only the free drivers
    /// of Linux can draw without a card, and they can be asked.
    /// </summary>
    public static bool HasGraphicsCard()
    {
        const int vendor = 1, accelerated = 0x8186;
        if (!OperatingSystem.IsLinux() || connection == 0 || !NativeLibrary.TryLoad("libGL.so.1", out var gl))
            return true;
        var describe = (delegate* unmanaged<nint, int, nint>)NativeLibrary.GetExport(gl, "glXGetClientString");
        if (Marshal.PtrToStringUTF8(describe(connection, vendor))?.Contains("Mesa", StringComparison.Ordinal) != true)
            return true;
        // Asking takes the driver as long as a start.
        if (!Directory.Exists("/dev/dri") && !File.Exists("/dev/dxg"))
            return false;
        var ask = FindFunction("glXQueryRendererIntegerMESA\0"u8);
        uint answer = 0;
        return ask != 0 && ((delegate* unmanaged<nint, int, int, int, uint*, int>)ask)(connection, 0, 0, accelerated, &answer) != 0 && answer != 0;
    }

    /// <summary>The letter that the player's keyboard has at a place, which all keyboards number alike; none where the system does not say.</summary>
    internal static char? LetterAt(int place)
    {
        const uint toKey = 1, offset = 8;
        if (OperatingSystem.IsWindows())
            return (char)MapVirtualKey((uint)place, toKey);
        if (!OperatingSystem.IsLinux() || connection == 0 || !NativeLibrary.TryLoad("libX11.so.6", out var x11)
            || !NativeLibrary.TryGetExport(x11, "XkbKeycodeToKeysym", out var translate))
            return null;
        var sign = ((delegate* unmanaged<nint, byte, uint, uint, nuint>)translate)(connection, (byte)(place + offset), 0, 0);
        return sign < 128 ? (char)sign : null; // the signs of other alphabets have higher numbers
    }

    [LibraryImport("user32.dll", EntryPoint = "MapVirtualKeyW")]
    private static partial uint MapVirtualKey(uint code, uint kind);

    /// <summary>Lets the driver forget how to compile until it is asked again: it keeps 9 MB ready for that.</summary>
    internal static void RestCompiler()
    {
        if (OperatingSystem.IsLinux() && FindFunction("glReleaseShaderCompiler\0"u8) is var release and not 0)
            ((delegate* unmanaged<void>)release)();
    }

    static nint FindFunction(ReadOnlySpan<byte> name)
    {
        if (!NativeLibrary.TryLoad("libGL.so.1", out var gl))
            return 0;
        var find = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(gl, "glXGetProcAddressARB");
        fixed (byte* ending = name)
            return find(ending);
    }
}
