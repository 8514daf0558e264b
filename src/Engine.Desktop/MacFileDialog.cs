namespace Brinewake.Engine.Desktop;

/// <summary>The words go as arguments, never into the script.</summary>
sealed class MacFileDialog : FileDialog
{
    const string Script = """
        on run argv
        activate
        return POSIX path of (choose file with prompt (item 1 of argv) of type (rest of argv))
        end run
        """;

    public override Task<string>? Open(string title, IReadOnlyList<string> endings) =>
        DialogProgram.Ask("osascript", ["-e", Script, title, .. endings]);
}
