using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Asks the desktop to leave the screen on while somebody only looks at it. Every system forgets the wish by itself when the process ends.
/// </summary>
sealed unsafe class ScreenLight
{
    /// <summary>What ends the wish that holds now. A desktop may take its time to listen, and no frame waits for it.</summary>
    Task<Action?> wish = Task.FromResult<Action?>(null);

    public void Keep(bool on)
    {
        if (OperatingSystem.IsWindows())
        {
            AskWindows(on);
            return;
        }
        wish = wish.ContinueWith(
            before =>
            {
                if (before.IsCompletedSuccessfully)
                    before.Result?.Invoke();
                return !on ? null : OperatingSystem.IsMacOS() ? AskMac() : AskLinux();
            },
            TaskScheduler.Default);
    }

    /// <summary>
    /// All Linux desktops hear the same call. It holds for as long as its connection, so that there is no answer to wait for.
    /// </summary>
    static Action? AskLinux()
    {
        const int session = 0, text = 's';
        if (!NativeLibrary.TryLoad("libdbus-1.so.3", out var bus))
            return null;
        var connect = (delegate* unmanaged<int, void*, nint>)NativeLibrary.GetExport(bus, "dbus_bus_get_private");
        var exitWithBus = (delegate* unmanaged<nint, uint, void>)NativeLibrary.GetExport(bus, "dbus_connection_set_exit_on_disconnect");
        var call = (delegate* unmanaged<byte*, byte*, byte*, byte*, nint>)NativeLibrary.GetExport(bus, "dbus_message_new_method_call");
        var begin = (delegate* unmanaged<nint, void*, void>)NativeLibrary.GetExport(bus, "dbus_message_iter_init_append");
        var append = (delegate* unmanaged<void*, int, void*, uint>)NativeLibrary.GetExport(bus, "dbus_message_iter_append_basic");
        var send = (delegate* unmanaged<nint, nint, uint*, uint>)NativeLibrary.GetExport(bus, "dbus_connection_send");
        var flush = (delegate* unmanaged<nint, void>)NativeLibrary.GetExport(bus, "dbus_connection_flush");
        var close = (delegate* unmanaged<nint, void>)NativeLibrary.GetExport(bus, "dbus_connection_close");
        var forgetMessage = (delegate* unmanaged<nint, void>)NativeLibrary.GetExport(bus, "dbus_message_unref");
        var forgetConnection = (delegate* unmanaged<nint, void>)NativeLibrary.GetExport(bus, "dbus_connection_unref");

        var connection = connect(session, null);
        if (connection == 0)
            return null;
        exitWithBus(connection, 0);
        nint order;
        fixed (byte* name = "org.freedesktop.ScreenSaver\0"u8, path = "/org/freedesktop/ScreenSaver\0"u8, inhibit = "Inhibit\0"u8)
            order = call(name, path, name, inhibit);
        var arguments = stackalloc byte[128];
        begin(order, arguments);
        fixed (byte* who = "Brinewake\0"u8, why = "A match is being played\0"u8)
        {
            var (first, second) = ((nint)who, (nint)why);
            _ = append(arguments, text, &first);
            _ = append(arguments, text, &second);
        }
        _ = send(connection, order, null);
        flush(connection);
        forgetMessage(order);
        return () =>
        {
            close(connection);
            forgetConnection(connection);
        };
    }

    /// <summary>The wish belongs to the thread, so that it must always be the same.</summary>
    static void AskWindows(bool on)
    {
        const uint untilNextCall = 0x80000000, display = 2;
        if (NativeLibrary.TryLoad("kernel32.dll", out var system))
            _ = ((delegate* unmanaged<uint, uint>)NativeLibrary.GetExport(system, "SetThreadExecutionState"))(untilNextCall | (on ? display : 0));
    }

    static Action? AskMac()
    {
        var helper = Process.Start(new ProcessStartInfo("caffeinate", ["-d", "-w", $"{Environment.ProcessId}"]) { UseShellExecute = false });
        return helper is null ? null : () =>
        {
            helper.Kill();
            helper.Dispose();
        };
    }
}
