namespace Brinewake.Engine.Desktop;

/// <summary>The dialog in which the player's system lets him choose a file.</summary>
abstract class FileDialog
{
    public static FileDialog OfSystem() =>
        OperatingSystem.IsWindows() ? new WindowsFileDialog() : OperatingSystem.IsMacOS() ? new MacFileDialog() : new LinuxFileDialog();

    /// <summary>Opens it. What it answers is the path of the file, or nothing when the player declines; none when there is no dialog.</summary>
    /// <param name="endings">Without a dot, in small letters.</param>
    public abstract Task<string>? Open(string title, IReadOnlyList<string> endings);
}
