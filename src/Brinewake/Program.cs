using Brinewake;
using Brinewake.Engine;
using Brinewake.Engine.Desktop;
using Quarvel.Corvane.Interface;

const int WrongArguments = 2;
const int NoDisplay = 3;
string? picture = null;
switch (args)
{
    case []:
        break;
    case ["--picture", var path]:
        picture = path;
        break;
    default:
        Console.Error.WriteLine("Brinewake [--picture FILE]   plays; with a file it saves a picture of the window after a second and ends");
        return WrongArguments;
}
var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
using var host = DesktopHost.TryOpen(new HostSettings
{
    Title = "Brinewake", Icon = ProgramIcon.Make(), DataFolder = home.Length == 0 ? null : Path.Combine(home, "Brinewake"),
});
if (host is null)
{
    Console.Error.WriteLine(Display.FindObstacle() ?? "The window could not be opened.");
    return NoDisplay;
}
GameScenes.Start();
if (picture is not null)
    FirstPicture.Save(host, picture);
host.Run();
return 0;
