namespace Brinewake.Engine.Desktop;

/// <summary>Tells the player's system that links of this kind open the running program, wherever its folder lies by now.</summary>
public static class LinkScheme
{
    /// <summary>Nobody waits for it, and a system that refuses only leaves links without a program.</summary>
    /// <param name="scheme">What stands before the colon, in small letters.</param>
    /// <param name="icon">A picture beside the program.</param>
    public static Task Claim(string scheme, string title, string icon, Log log) => Task.Run(() =>
    {
        if (Environment.ProcessPath is not { } program)
            return;
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        try
        {
            if (OperatingSystem.IsLinux())
                MenuEntry.Write(home, scheme, title, program, Path.Combine(AppContext.BaseDirectory, icon));
            else if (OperatingSystem.IsWindows())
                RegistryEntry.Write(scheme, title, program);
            // macOS reads it in the program's own Info.plist.
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or System.Security.SecurityException)
        {
            log.Info($"Links will not open the game: {exception.Message}");
        }
    });

    /// <summary>A link that the system has handed to this program since it started; none when there is no other.</summary>
    public static string? TakeOpened() => MacLinks.Take();
}
