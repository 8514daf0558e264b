using System.Globalization;
using Brinewake;
using Brinewake.Engine;
using Brinewake.Engine.Desktop;
using Brinewake.Line;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

const int WrongArguments = 2;
const int NoDisplay = 3;
string? picture = null;
var link = "";
var offersBluetooth = false;
switch (args)
{
    case []:
        break;
    case ["--picture", var path]:
        picture = path;
        break;
    case ["--bluetooth"]:
        offersBluetooth = true;
        break;
    case [var address] when DeepLinkingManager.IsLink(address):
        link = address;
        break;
    default:
        Console.Error.WriteLine("""
            Brinewake [--picture FILE | --bluetooth | LINK]
              plays; with a file it saves a picture of the window after a second and ends. A link such as brinewake:gift?giftcode=CODE is followed.
            """);
        return WrongArguments;
}
// First of all, since nothing on the way to the menu takes longer.
var server = ServerAddress.Find(looksByItself: picture is null);
if (server is not null)
    ServerLine.Prepare(server, TimeProvider.System);
BuiltInContent.Prepare();
var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
var folder = home.Length == 0 ? null : Path.Combine(home, "Brinewake");
using var claim = FolderClaim.TryTake(folder, link);
if (claim is null)
{
    Console.Error.WriteLine("The game runs already; its window comes to the front.");
    return 0;
}
ServerLine? opened = null;
var settings = new HostSettings { Title = "Brinewake", Icon = ProgramIcon.Make(), DataFolder = folder, FirstShaders = [Sea.Surfacing] };
using var host = DesktopHost.TryOpen(settings, () =>
{
    if (server is not null)
        GameScenes.Connect(opened = new ServerLine(new LineSettings { Servers = [server], Post = Host.Current.Post, Time = TimeProvider.System }));
    // Who only takes a picture needs no lesson.
    if (picture is null)
        _ = TutorialManager.Instance;
    NetworkerTypes.OffersBluetooth = offersBluetooth;
    Localization.SystemLanguage = CultureInfo.CurrentUICulture;
    GameScenes.Start();
    DeepLinkingManager.Instance.OnDeepLinkActivated(link);
});
if (host is null)
{
    LastWords.Say("Brinewake", Display.FindObstacle() ?? "The window could not be opened. The game needs a graphics driver with OpenGL 3.3.");
    return NoDisplay;
}
CallListener.Listen(claim);
// A build that somebody tries out leaves his system as it is; "dotnet publish" sets the switch.
if (picture is null && AppContext.TryGetSwitch("Brinewake.IsInstalled", out var isInstalled) && isInstalled)
    _ = LinkScheme.Claim("brinewake", "Brinewake", "Brinewake.png", host.Log);
if (picture is not null)
    FirstPicture.Save(host, picture);
host.Run();
// Waited for right here, since the window can be closed only by this thread.
opened?.DisposeAsync().AsTask().Wait();
return 0;
