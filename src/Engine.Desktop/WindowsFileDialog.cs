using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>The common dialog of Windows. It holds its thread until the player has chosen, so it gets one of its own.</summary>
[SupportedOSPlatform("windows")]
sealed unsafe partial class WindowsFileDialog : FileDialog
{
    const int LongestPath = 32_768;

    public override Task<string>? Open(string title, IReadOnlyList<string> endings)
    {
        var owner = (nint)Raylib.GetWindowHandle();
        var patterns = string.Join(';', endings.Select(static ending => $"*.{ending}"));
        var answer = new TaskCompletionSource<string>();
        var thread = new Thread(() => answer.SetResult(Ask(owner, title, patterns))) { IsBackground = true };
        thread.SetApartmentState(ApartmentState.STA);
        thread.Start();
        return answer.Task;
    }

    static string Ask(nint owner, string title, string patterns)
    {
        const int leaveFolder = 0x8, hideReadOnly = 0x4, pathMustExist = 0x800, fileMustExist = 0x1000, explorer = 0x80000;
        var path = new char[LongestPath];
        // A name and its patterns, each with an end; an empty name ends the list.
        fixed (char* heading = title, filter = $"{patterns}\0{patterns}\0\0", chosen = path)
        {
            var question = new Question
            {
                Size = sizeof(Question), Owner = owner, Filter = filter, File = chosen, LongestFile = LongestPath, Title = heading,
                Flags = leaveFolder | hideReadOnly | pathMustExist | fileMustExist | explorer,
            };
            return GetOpenFileName(&question) ? new string(chosen) : "";
        }
    }

    [LibraryImport("comdlg32.dll", EntryPoint = "GetOpenFileNameW")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool GetOpenFileName(Question* question);

    /// <summary>The system's OPENFILENAMEW.</summary>
    struct Question
    {
        public int Size;
        public nint Owner, Program;
        public char* Filter, OwnFilter;
        public int LongestOwnFilter, FilterIndex;
        public char* File;
        public int LongestFile;
        public char* FileTitle;
        public int LongestFileTitle;
        public char* Folder, Title;
        public int Flags;
        public short FileOffset, EndingOffset;
        public char* Ending;
        public nint Data, Hook;
        public char* Template;
        public nint Reserved;
        public int ReservedToo, MoreFlags;
    }
}
