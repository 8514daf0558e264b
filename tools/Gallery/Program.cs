using Brinewake.Engine.Desktop;
using Brinewake.Gallery;

const int WrongArguments = 2;
const int NoDisplay = 3;
const string Help = """
    Gallery [NAME]                 opens the screen of this name, or a list of all
    Gallery --list                 names all screens
    Gallery NAME --picture FILE    saves two pictures of a screen, FILE-high.png and FILE-wide.png
    Gallery --pictures FOLDER      saves them of all screens, or of those that are named behind it
    Gallery [NAME] --proofread     tells where words are cut off or hard to read, on one screen or on all

    Behind each, --size 1024x768,360x360 shows windows of these sizes instead of a high and a wide one.
    Behind that, --language de shows them in German, and --language long in English with every vowel doubled.
    """;
// A tool looks for nobody in the network to which this machine belongs.
Environment.SetEnvironmentVariable(LanAddresses.Variable, LanAddresses.OwnMachine);
if (args is ["--list"])
{
    foreach (var hall in Exhibit.All.GroupBy(static exhibit => exhibit.Hall.GetType().Name))
        Console.WriteLine($"{hall.Key}: {string.Join(' ', hall.Select(static exhibit => exhibit.Name))}");
    return 0;
}
string? language = null;
if (args is [.., "--language", var code])
    (args, language) = (args[..^2], code);
var shapes = WindowShape.Usual;
if (args is [.., "--size", var sizes])
{
    if (WindowShape.Parse(sizes) is not { } asked)
    {
        Console.Error.WriteLine(Help);
        return WrongArguments;
    }
    (args, shapes) = (args[..^2], asked);
}
var name = args is [[not '-', ..] first, ..] ? first : "Catalogue";
if (Exhibit.Find(name) is not { } wanted)
{
    Console.Error.WriteLine($"There is no screen \"{name}\"; --list names all.");
    return WrongArguments;
}
if (args is [.., "--proofread"])
{
    using var reader = new HeadlessHost();
    foreach (var fault in Proofreader.Read(reader, args is ["--proofread"] ? Exhibit.Screens : [wanted], shapes, language))
        Console.WriteLine(fault);
    return 0;
}
if (args is ["--pictures", var folder, .. var names])
{
    Directory.CreateDirectory(folder);
    var chosen = names.Length == 0 ? Exhibit.All : names.Select(Exhibit.Find).OfType<Exhibit>();
    Photographer.Save(chosen.Select(exhibit => (exhibit, Path.Combine(folder, exhibit.Name))), shapes, language);
    return 0;
}
if (args is not ([] or [_] or [_, "--picture", _]) || args is [['-', ..], ..])
{
    Console.Error.WriteLine(Help);
    return WrongArguments;
}
if (Display.FindObstacle() is { } obstacle)
{
    Console.Error.WriteLine(obstacle);
    return NoDisplay;
}
if (args is [_, _, var file])
{
    Photographer.Save([(wanted, Path.ChangeExtension(file, null))], shapes, language);
    return 0;
}
using var host = DesktopHost.TryOpen(new HostSettings { Title = "Brinewake gallery" }, () =>
{
    Speech.Choose(language);
    Guide.Instance.Show(wanted);
})!;
host.Run();
return 0;
