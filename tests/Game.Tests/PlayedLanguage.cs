namespace Quarvel.Corvane.Tests;

/// <summary>A language that the game does not speak, with a few words of it, as long as a test needs it.</summary>
sealed class PlayedLanguage : IDisposable
{
    readonly string folder;

    public PlayedLanguage(string name, params ReadOnlySpan<(string Table, string Words)> tables)
    {
        folder = Path.Combine(AppContext.BaseDirectory, "Texts", name);
        Directory.CreateDirectory(folder);
        foreach (var (table, words) in tables)
            File.WriteAllText(Path.Combine(folder, table + ".json"), words);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
