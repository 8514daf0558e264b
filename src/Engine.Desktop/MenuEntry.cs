using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace Brinewake.Engine.Desktop;

/// <summary>The program in the menu of a Linux desktop, which links find through it.</summary>
static class MenuEntry
{
    /// <param name="home">Where the player's own programs keep what belongs to them.</param>
    public static void Write(string home, string scheme, string title, string program, string icon)
    {
        if (home.Length == 0 || program.Any(char.IsControl))
            return;
        var folder = Directory.CreateDirectory(Path.Combine(home, "applications")).FullName;
        var file = Path.Combine(folder, $"{scheme}.desktop");
        var text = $"""
            [Desktop Entry]
            Type=Application
            Name={title}
            Exec={Escape(Quote(program))} %u
            Icon={Escape(icon)}
            Categories=Game;BoardGame;
            MimeType=x-scheme-handler/{scheme};
            StartupWMClass={title}

            """;
        if (File.Exists(file) && File.ReadAllText(file) == text)
            return;
        // Another start may read it at this moment.
        var written = $"{file}.{Environment.ProcessId}";
        File.WriteAllText(written, text);
        File.Move(written, file, overwrite: true);
        Run("update-desktop-database", folder);
        Run("xdg-mime", "default", Path.GetFileName(file), $"x-scheme-handler/{scheme}");
    }

    /// <summary>
    /// Desktops take the line apart as a shell would, and read a percent sign as the place of a link. Where there is no desktop, xdg-open takes
    /// quotes for a part of the name, so a plain path goes without.
    /// </summary>
    static string Quote(string program)
    {
        if (program.All(static sign => char.IsAsciiLetterOrDigit(sign) || "/._-+".Contains(sign, StringComparison.Ordinal)))
            return program;
        var quoted = new StringBuilder("\"");
        foreach (var sign in program)
            quoted.Append(sign switch { '"' or '`' or '$' or '\\' => $"\\{sign}", '%' => "%%", _ => $"{sign}" });
        return quoted.Append('"').ToString();
    }

    static string Escape(string value) => value.Replace(@"\", @"\\", StringComparison.Ordinal);

    /// <summary>Desktops that lack these programs find the entry by themselves, if a little later.</summary>
    static void Run(string program, params string[] arguments)
    {
        try
        {
            var start = new ProcessStartInfo(program, arguments) { RedirectStandardError = true, RedirectStandardOutput = true };
            using var started = Process.Start(start)!;
            started.WaitForExit();
        }
        catch (Win32Exception)
        {
            // Not installed.
        }
    }
}
