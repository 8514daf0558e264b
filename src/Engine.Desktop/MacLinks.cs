using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// macOS starts no second program for a link: it calls a method of the one that runs, if it has that. Ours belongs to the library of the
/// window, which leaves this one out.
/// </summary>
static unsafe partial class MacLinks
{
    const string Objects = "/usr/lib/libobjc.A.dylib";
    const string Receiver = "GLFWApplicationDelegate";
    static readonly ConcurrentQueue<string> waiting = new();

    /// <summary>Before the window opens: the link that has started the program comes with it.</summary>
    public static void Listen()
    {
        if (!OperatingSystem.IsMacOS() || !NativeLibrary.TryLoad("raylib", typeof(Raylib_cs.Raylib).Assembly, null, out _))
            return;
        var receiver = FindClass(Receiver);
        if (receiver != 0)
            _ = AddMethod(receiver, FindSelector("application:openURLs:"), (nint)(delegate* unmanaged[Cdecl]<nint, nint, nint, nint, void>)&Open, "v@:@@");
    }

    /// <summary>The next link that the player has opened; none when there was none since.</summary>
    public static string? Take() => waiting.TryDequeue(out var link) ? link : null;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Open(nint self, nint method, nint application, nint addresses)
    {
        var first = Ask(addresses, FindSelector("firstObject"));
        var text = Ask(Ask(first, FindSelector("absoluteString")), FindSelector("UTF8String"));
        if (Marshal.PtrToStringUTF8(text) is { } link)
            waiting.Enqueue(link);
    }

    [LibraryImport(Objects, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindClass(string name);

    [LibraryImport(Objects, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint FindSelector(string name);

    [LibraryImport(Objects, EntryPoint = "class_addMethod", StringMarshalling = StringMarshalling.Utf8)]
    private static partial byte AddMethod(nint type, nint selector, nint method, string signature);

    /// <summary>Nothing answers nothing.</summary>
    [LibraryImport(Objects, EntryPoint = "objc_msgSend")]
    private static partial nint Ask(nint receiver, nint selector);
}
