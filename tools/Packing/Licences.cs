using System.Text;
using System.Xml.Linq;

namespace Brinewake.Packing;

/// <summary>
/// Tells of each package in a program who has made it and under which licence, and gives all texts that the packages bring along, each once.
/// </summary>
static class Licences
{
    /// <summary>How packages call these texts.</summary>
    static readonly string[] names = ["LICENSE", "LICENCE", "COPYING", "NOTICE", "THIRD-PARTY", "THIRDPARTY"];

    public static string Gather(IEnumerable<string> files)
    {
        var packages = files.Select(FindPackage).OfType<string>().Distinct().Select(static folder => new Package(folder))
            .OrderBy(static package => package.Title, StringComparer.OrdinalIgnoreCase).ToList();
        var all = new StringBuilder("Brinewake contains these works of others. The texts of their licences follow below.\n\n");
        foreach (var package in packages)
            all.Append(package.Describe());
        var texts = packages.SelectMany(static package => package.ReadTexts().Select(text => (package.Title, Text: text)))
            .GroupBy(static part => part.Text, static part => part.Title);
        foreach (var text in texts)
            all.Append($"\n{new string('=', 80)}\n{string.Join('\n', text.Distinct())}\n{new string('=', 80)}\n\n{text.Key}\n");
        return all.ToString();
    }

    /// <summary>The folder of the package from which a file comes; none for the program's own.</summary>
    static string? FindPackage(string file)
    {
        var folder = Path.GetDirectoryName(file);
        while (folder is not null && !(Directory.Exists(folder) && Directory.EnumerateFiles(folder, "*.nuspec").Any()))
            folder = Path.GetDirectoryName(folder);
        return folder;
    }

    sealed class Package
    {
        readonly string folder;
        readonly Dictionary<string, string> said;

        public Package(string folder)
        {
            this.folder = folder;
            var description = XDocument.Load(Directory.EnumerateFiles(folder, "*.nuspec").First()).Root!.Elements().First();
            said = description.Elements().GroupBy(static element => element.Name.LocalName)
                .ToDictionary(static group => group.Key, static group => group.First().Value.Trim());
            // A licence of its own is named by its file, which is shown below.
            if (description.Elements().Any(static element => element.Name.LocalName == "license" && element.Attribute("type")?.Value == "file"))
                (said["license"], said["licenseUrl"]) = ("its own licence", "");
        }

        public string Title => $"{said["id"]} {said["version"]}";

        public string Describe()
        {
            string?[] lines = [Title, said.GetValueOrDefault("copyright") ?? said.GetValueOrDefault("authors"),
                said.GetValueOrDefault("license"), said.GetValueOrDefault("licenseUrl"), said.GetValueOrDefault("projectUrl")];
            return string.Join("\n    ", lines.Where(static line => !string.IsNullOrEmpty(line))) + "\n";
        }

        public IEnumerable<string> ReadTexts() => Directory.EnumerateFiles(folder)
            .Where(static file => names.Any(name => Path.GetFileName(file).StartsWith(name, StringComparison.OrdinalIgnoreCase)))
            .Order(StringComparer.Ordinal)
            .Select(static file => File.ReadAllText(file).ReplaceLineEndings("\n").Trim());
    }
}
