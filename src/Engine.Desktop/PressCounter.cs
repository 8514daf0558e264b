using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Counts how often the left button went down, by the system's own account: a tap on a touchpad begins and ends between two looks of the
/// window, which then sees nothing of it. Only Linux is asked, where a machine without a graphics card looks seldom.
/// </summary>
sealed unsafe class PressCounter
{
    const int LeftButton = 1;

    /// <summary>The connection is made aside, since the first frame is in a hurry.</summary>
    readonly Task<Func<int>?> count = Task.Run(static () => OperatingSystem.IsLinux() ? AskX() : null);

    /// <summary>How many presses have come since the last question, in whichever window.</summary>
    public int Take() => count is { IsCompletedSuccessfully: true, Result: { } counted } ? counted() : 0;

    static Func<int>? AskX()
    {
        const int genericEvent = 35, rawPress = 15, masterDevices = 1, sizeOfEvent = 192;
        if (!NativeLibrary.TryLoad("libX11.so.6", out var x11) || !NativeLibrary.TryLoad("libXi.so.6", out var input))
            return null;
        var open = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XOpenDisplay");
        var root = (delegate* unmanaged<nint, nint>)NativeLibrary.GetExport(x11, "XDefaultRootWindow");
        var find = (delegate* unmanaged<nint, byte*, int*, int*, int*, int>)NativeLibrary.GetExport(x11, "XQueryExtension");
        var flush = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(x11, "XFlush");
        var pending = (delegate* unmanaged<nint, int>)NativeLibrary.GetExport(x11, "XPending");
        var next = (delegate* unmanaged<nint, byte*, int>)NativeLibrary.GetExport(x11, "XNextEvent");
        var read = (delegate* unmanaged<nint, byte*, int>)NativeLibrary.GetExport(x11, "XGetEventData");
        var free = (delegate* unmanaged<nint, byte*, void>)NativeLibrary.GetExport(x11, "XFreeEventData");
        var agree = (delegate* unmanaged<nint, int*, int*, int>)NativeLibrary.GetExport(input, "XIQueryVersion");
        var select = (delegate* unmanaged<nint, nint, EventMask*, int, int>)NativeLibrary.GetExport(input, "XISelectEvents");

        var connection = open(0);
        if (connection == 0)
            return null;
        int extension, firstEvent, firstError, major = 2, minor = 0;
        fixed (byte* name = "XInputExtension\0"u8)
        {
            if (find(connection, name, &extension, &firstEvent, &firstError) == 0 || agree(connection, &major, &minor) != 0)
                return null;
        }
        var bits = stackalloc byte[2] { 0, 1 << (rawPress - 8) };
        var mask = new EventMask(masterDevices, 2, bits);
        _ = select(connection, root(connection), &mask, 1);
        _ = flush(connection);
        var kind = extension;
        return () =>
        {
            var presses = 0;
            var came = stackalloc byte[sizeOfEvent];
            while (pending(connection) > 0)
            {
                _ = next(connection, came);
                if (*(int*)came != genericEvent || *(int*)(came + 32) != kind || read(connection, came) == 0)
                    continue;
                var press = *(byte**)(came + 48);
                if (*(int*)(press + 56) == LeftButton)
                    presses++;
                free(connection, came);
            }
            return presses;
        };
    }

    [StructLayout(LayoutKind.Sequential)]
    readonly struct EventMask(int device, int length, byte* bits)
    {
        public readonly int Device = device;
        public readonly int Length = length;
        public readonly byte* Bits = bits;
    }
}
