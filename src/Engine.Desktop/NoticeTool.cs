using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Shows notices through a program of the system, which says "default" when one is clicked. Other players choose some of the words, so these go
/// as arguments or variables, and never into a script.
/// </summary>
sealed class NoticeTool : IDisposable
{
    const string Clicked = "default";
    const string Sender = "Brinewake";

    /// <summary>macOS tells nobody of a click: it opens the program that has sent the notice.</summary>
    const string AppleScript = "on run argv\ndisplay notification (item 2 of argv) with title (item 1 of argv)\nend run";

    const string WindowsScript = """
        Add-Type -AssemblyName System.Windows.Forms, System.Drawing
        $sign = New-Object System.Windows.Forms.NotifyIcon
        $sign.Icon = [System.Drawing.SystemIcons]::Information
        $sign.Visible = $true
        $sign.add_BalloonTipClicked({ [Console]::Out.WriteLine('default'); [System.Windows.Forms.Application]::Exit() })
        $sign.add_BalloonTipClosed({ [System.Windows.Forms.Application]::Exit() })
        $sign.ShowBalloonTip(10000, $env:NOTICE_TITLE, $env:NOTICE_TEXT, 'None')
        [System.Windows.Forms.Application]::Run()
        $sign.Dispose()
        """;

    readonly Lock gate = new();
    readonly HashSet<Process> open = [];
    bool isOver;

    /// <summary>The callback comes in a frame of the run that has asked.</summary>
    public void Show(string title, string text, string click, Action onClicked)
    {
        var host = Host.Current;
        Task.Run(async () =>
        {
            if (await Run(Describe(title, text, click), host.Log))
                host.Post(onClicked);
        });
    }

    /// <summary>Nobody waits for clicks any more.</summary>
    public void Dispose()
    {
        lock (gate)
        {
            isOver = true;
            foreach (var program in open)
                program.Kill();
        }
    }

    /// <summary>The programs to try, in this order.</summary>
    static ProcessStartInfo[] Describe(string title, string text, string click)
    {
        if (OperatingSystem.IsMacOS())
            return [new("osascript", ["-e", AppleScript, title, text])];
        if (OperatingSystem.IsWindows())
        {
            var script = Convert.ToBase64String(Encoding.Unicode.GetBytes(WindowsScript));
            var shell = new ProcessStartInfo("powershell", ["-NoProfile", "-NonInteractive", "-EncodedCommand", script]) { CreateNoWindow = true };
            (shell.Environment["NOTICE_TITLE"], shell.Environment["NOTICE_TEXT"]) = (title, text);
            return [shell];
        }
        string[] words = ["--app-name", Sender, "--", title, Spell(Mark(text))];
        // Older ones know no clicks, but can show the words.
        return [new("notify-send", ["--action", $"{Clicked}={click}", .. words]), new("notify-send", words)];
    }

    /// <summary>The text may have tags, the title has none.</summary>
    static string Mark(string text) => text.Replace("&", "&amp;", StringComparison.Ordinal)
        .Replace("<", "&lt;", StringComparison.Ordinal).Replace(">", "&gt;", StringComparison.Ordinal);

    /// <summary>In the text the program reads "\n" as the end of a line.</summary>
    static string Spell(string words) => words.Replace(@"\", @"\\", StringComparison.Ordinal);

    /// <summary>Whether the notice was clicked. It may stand for hours.</summary>
    async Task<bool> Run(ProcessStartInfo[] tries, Log log)
    {
        foreach (var start in tries)
        {
            (start.RedirectStandardOutput, start.RedirectStandardError, start.UseShellExecute) = (true, true, false);
            try
            {
                using var program = Start(start);
                if (program is null)
                    return false;
                var complaint = program.StandardError.ReadToEndAsync();
                var answer = await program.StandardOutput.ReadToEndAsync();
                await program.WaitForExitAsync();
                lock (gate)
                    open.Remove(program);
                if (program.ExitCode == 0 || isOver)
                    return answer.Trim() == Clicked;
                log.InfoOnce($"A notice was refused: {(await complaint).Trim()}");
            }
            catch (Win32Exception)
            {
                log.InfoOnce($"There are no notices: {start.FileName} is not installed.");
                return false;
            }
        }
        return false;
    }

    Process? Start(ProcessStartInfo start)
    {
        lock (gate)
        {
            if (isOver)
                return null;
            var program = Process.Start(start)!;
            open.Add(program);
            return program;
        }
    }
}
