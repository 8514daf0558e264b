using System.Runtime.Versioning;
using Microsoft.Win32;

namespace Brinewake.Engine.Desktop;

/// <summary>The program in the registry of a Windows user, where links look for theirs.</summary>
[SupportedOSPlatform("windows")]
static class RegistryEntry
{
    public static void Write(string scheme, string title, string program)
    {
        using var entry = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{scheme}");
        entry.SetValue("", $"URL:{title}");
        entry.SetValue("URL Protocol", "");
        using var icon = entry.CreateSubKey("DefaultIcon");
        icon.SetValue("", $"\"{program}\",0");
        using var command = entry.CreateSubKey(@"shell\open\command");
        command.SetValue("", $"\"{program}\" \"%1\"");
    }
}
