using System.Diagnostics;

namespace Brinewake.Engine.Desktop;

/// <summary>A program that shows a dialog and writes down what the player has chosen.</summary>
static class DialogProgram
{
    /// <summary>What it writes in its one line, once it ends; none when it is not installed.</summary>
    public static Task<string>? Ask(string program, params string[] arguments)
    {
        try
        {
            var dialog = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, UseShellExecute = false })!;
            return Read(dialog);
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return null;
        }
    }

    static async Task<string> Read(Process dialog)
    {
        using (dialog)
            return (await dialog.StandardOutput.ReadToEndAsync()).TrimEnd('\r', '\n');
    }
}
