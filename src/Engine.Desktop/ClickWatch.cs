using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Knows where the left button went down and up, by the system's own account: the window asks once in a frame, and a tap on a touchpad begins
/// and ends in between, or the pointer has moved on. macOS is not asked.
/// </summary>
sealed unsafe class ClickWatch
{
    const int LeftButton = 1;
    const int GenericEvent = 35;
    const int RawPress = 15;
    const int RawRelease = 16;
    const int MasterDevices = 1;
    const int SizeOfEvent = 192;
    readonly ConcurrentQueue<(bool IsPress, Vector2 At)> news = new();
    int looksSincePress = int.MaxValue;
    int looksSinceRelease = int.MaxValue;

    /// <summary>The connection of Linux has a thread of its own, since only who hears of a click at once can ask where it was.</summary>
    public ClickWatch()
    {
        if (OperatingSystem.IsLinux())
            new Thread(Watch) { IsBackground = true, Name = "Clicks" }.Start();
    }

    /// <summary>Where it last happened, in pixels of the desktop.</summary>
    public Vector2 PressedAt { get; private set; }
    public Vector2 ReleasedAt { get; private set; }

    /// <summary>Whether that can be what the window tells of now: one of both may hear of it a look later.</summary>
    public bool IsPressFresh => looksSincePress <= 1;
    public bool IsReleaseFresh => looksSinceRelease <= 1;

    /// <summary>How many presses have come since the last look. Linux tells of all windows, Windows only of this one, which must be open.</summary>
    public int Take()
    {
        var presses = 0;
        if (OperatingSystem.IsWindows())
            WindowsClicks.Listen(news);
        (looksSincePress, looksSinceRelease) = (Older(looksSincePress), Older(looksSinceRelease));
        while (news.TryDequeue(out var told))
        {
            if (told.IsPress)
                (PressedAt, looksSincePress, presses) = (told.At, 0, presses + 1);
            else
                (ReleasedAt, looksSinceRelease) = (told.At, 0);
        }
        return presses;

        static int Older(int looks) => looks == int.MaxValue ? looks : looks + 1;
    }

    void Watch()
    {
        if (!NativeLibrary.TryLoad("libX11.so.6", out var x11) || !NativeLibrary.TryLoad("libXi.so.6", out var input))
            return;
        var open = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
        var findRoot = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XDefaultRootWindow");
        var find = (delegate* unmanaged<nint, byte*, int*, int*, int*, int>)NativeLibrary.GetExport(x11, "XQueryExtension");
        var next = (delegate* unmanaged<nint, byte*, int>)NativeLibrary.GetExport(x11, "XNextEvent");
        var read = (delegate* unmanaged<nint, byte*, int>)NativeLibrary.GetExport(x11, "XGetEventData");
        var free = (delegate* unmanaged<nint, byte*, void>)NativeLibrary.GetExport(x11, "XFreeEventData");
        var locate = (delegate* unmanaged<nint, nint, nint*, nint*, int*, int*, int*, int*, uint*, int>)NativeLibrary.GetExport(x11, "XQueryPointer");
        var agree = (delegate* unmanaged<nint, int*, int*, int>)NativeLibrary.GetExport(input, "XIQueryVersion");
        var select = (delegate* unmanaged<nint, nint, EventMask*, int, int>)NativeLibrary.GetExport(input, "XISelectEvents");

        var connection = open(0);
        if (connection == 0)
            return;
        // By the first version nobody else hears of a release, since the window holds the mouse until then.
        int extension, firstEvent, firstError, major = 2, minor = 2;
        fixed (byte* name = "XInputExtension\0"u8)
        {
            if (find(connection, name, &extension, &firstEvent, &firstError) == 0 || agree(connection, &major, &minor) != 0)
                return;
        }
        var root = findRoot(connection);
        var bits = stackalloc byte[3] { 0, 1 << (RawPress - 8), 1 << (RawRelease - 16) };
        var mask = new EventMask(MasterDevices, 3, bits);
        _ = select(connection, root, &mask, 1);
        var came = stackalloc byte[SizeOfEvent];
        while (true)
        {
            _ = next(connection, came);
            if (*(int*)came != GenericEvent || *(int*)(came + 32) != extension || read(connection, came) == 0)
                continue;
            var click = *(byte**)(came + 48);
            var (kind, button) = (*(int*)(came + 36), *(int*)(click + 56));
            free(connection, came);
            nint someRoot, child;
            int x, y, inX, inY;
            uint held;
            if (button == LeftButton && locate(connection, root, &someRoot, &child, &x, &y, &inX, &inY, &held) != 0)
                news.Enqueue((kind == RawPress, new Vector2(x, y)));
        }
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct EventMask(int device, int length, byte* bits)
    {
        public readonly int Device = device;
        public readonly int Length = length;
        public readonly byte* Bits = bits;
    }
}
