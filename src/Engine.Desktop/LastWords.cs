using System.Runtime.InteropServices;

namespace Brinewake.Engine.Desktop;

/// <summary>Says why the program cannot go on, to a player who has no window of it yet.</summary>
public static partial class LastWords
{
    /// <summary>Windows gives a program that was clicked no place for words, so that they get a window there.</summary>
    public static void Say(string title, string text)
    {
        const uint error = 0x10, inFront = 0x10000;
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows() && GetConsole() == 0)
            _ = ShowMessage(0, text, title, error | inFront);
    }

    [LibraryImport("kernel32.dll", EntryPoint = "GetConsoleWindow")]
    private static partial nint GetConsole();

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
