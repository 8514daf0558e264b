using System.Reflection;
using System.Text;
using System.Xml.Linq;

namespace Brinewake.Packing;

/// <summary>
/// Tells of each package in a program who has made it and under which licence, and gives the texts of all licences, each once: the package's own,
/// or the standard one from the folder Texts.
/// </summary>
static class Licences
{
    /// <summary>How packages call these texts.</summary>
    static readonly string[] namesOfLicences = ["LICENSE", "LICENCE", "COPYING"];
    static readonly string[] namesOfNotices = ["NOTICE", "THIRD-PARTY", "THIRDPARTY"];

    /// <summary>The package speaks only of itself; this is what the fonts in it say.</summary>
    static readonly Dictionary<string, (string Copyright, string Licence, string Address)> fonts = new()
    {
        ["Uno.Fonts.OpenSans"] = (
            "Copyright 2020 The Open Sans Project Authors (https://github.com/googlefonts/opensans)", "OFL-1.1", "https://scripts.sil.org/OFL"),
    };

    public static string Gather(IEnumerable<string> files)
    {
        var packages = files.Select(FindPackage).OfType<string>().Distinct().Select(static folder => new Package(folder))
            .OrderBy(static package => package.Title, StringComparer.OrdinalIgnoreCase).ToList();
        var all = new StringBuilder("Brinewake contains these works of others. The texts of their licences follow below.\n\n");
        foreach (var package in packages)
            all.Append(package.Describe());
        var texts = packages.SelectMany(static package => package.ReadTexts().Select(text => (package.Heading, Text: text)))
            .GroupBy(static part => part.Text, static part => part.Heading);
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
            if (fonts.TryGetValue(said["id"], out var font))
                (said["copyright"], said["license"], said["licenseUrl"]) = font;
        }

        public string Title => $"{said["id"]} {said["version"]}";

        /// <summary>Standard texts speak of "the above copyright notice".</summary>
        public string Heading => $"{Title}, {Owner}";
        string Owner => said.GetValueOrDefault("copyright") ?? said["authors"];

        public string Describe()
        {
            string?[] lines =
                [Title, Owner, said.GetValueOrDefault("license"), said.GetValueOrDefault("licenseUrl"), said.GetValueOrDefault("projectUrl")];
            return string.Join("\n    ", lines.Where(static line => !string.IsNullOrEmpty(line))) + "\n";
        }

        public IEnumerable<string> ReadTexts()
        {
            var own = Find(namesOfLicences).ToList();
            return (own.Count > 0 ? own : [ReadStandard()]).Concat(Find(namesOfNotices));
        }

        /// <summary>Those with markup, which only a compiler's packages have, say no more than the standard text.</summary>
        IEnumerable<string> Find(string[] names) => Directory.EnumerateFiles(folder)
            .Where(file => names.Any(name => Path.GetFileName(file).StartsWith(name, StringComparison.OrdinalIgnoreCase)))
            .Where(static file => Path.GetExtension(file) != ".rtf")
            .Order(StringComparer.Ordinal)
            .Select(static file => Tidy(File.ReadAllText(file)));

        string ReadStandard()
        {
            using var text = Assembly.GetExecutingAssembly().GetManifestResourceStream($"{said.GetValueOrDefault("license")}.txt")
                ?? throw new InvalidDataException($"{Title} brings no text of its licence, and tools/Packing/Texts has none that it names.");
            return Tidy(new StreamReader(text).ReadToEnd());
        }

        static string Tidy(string text) => text.ReplaceLineEndings("\n").Trim();
    }
}
