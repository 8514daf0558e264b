using Brinewake.Server.Content;
using Microsoft.Extensions.Logging.Abstractions;

namespace Brinewake.Server.Tests;

public sealed class ContentTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brinewake");

    [Fact]
    public void An_edited_file_holds_at_once_and_a_damaged_one_changes_nothing()
    {
        var files = new ContentFiles(new ServerSettings { Content = folder.FullName }, NullLogger<ContentFiles>.Instance);
        var file = Path.Combine(folder.FullName, "prices.json");
        var edited = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        foreach (var (text, gold) in new[] { ("{\"gold\":1}", 1L), ("{\"gold\":2}", 2L), ("{\"gold\":", 2L), ("{\"gold\":3}", 3L) })
        {
            File.WriteAllText(file, text);
            File.SetLastWriteTimeUtc(file, edited = edited.AddSeconds(1));
            Assert.Equal(gold, files.Read("prices")["gold"]);
        }
    }

    public void Dispose() => folder.Delete(recursive: true);
}
