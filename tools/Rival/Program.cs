using Brinewake.Engine.Desktop;
using Brinewake.Rival;

const int WrongArguments = 2;
const int FolderInUse = 3;
// A tool looks for nobody in the network to which this machine belongs. A trial that has made a network of its own says so.
if (Environment.GetEnvironmentVariable(LanAddresses.Variable) is null)
    Environment.SetEnvironmentVariable(LanAddresses.Variable, LanAddresses.OwnMachine);
if (!RivalSettings.TryRead(args, out var settings))
{
    Console.Error.WriteLine(RivalSettings.Help);
    return WrongArguments;
}
if (settings.Crowd > 0)
{
    Crowd.Gather(settings);
    return 0;
}
using var claim = FolderClaim.TryTake(settings.Data);
if (claim is null)
{
    Console.Error.WriteLine("Another game uses this folder.");
    return FolderInUse;
}
using var host = new HeadlessHost(
    new HostSettings { DataFolder = settings.Data, Seed = settings.Seed, BakesAhead = false }, TimeProvider.System.GetLocalNow());
var pace = new RealPace(host);
await using var paced = settings.Server is { } server ? new PacedLine(host, server, pace.Clock) : null;
if (paced is not null)
    GameScenes.Connect(paced.Line);
NetworkerTypes.OffersBluetooth = settings.OffersBluetooth;
using var pages = settings.Diary is { } file ? new StreamWriter(file, append: true) { AutoFlush = true } : null; // the last game has begun them
var diary = pages is null ? null : new Diary(host, pages, TimeProvider.System);
GameScenes.Start();
var orders = new Orders(host, pace);
var input = new LineInput(Console.OpenStandardInput());
if (settings.Near is not null)
    new Habits(host, orders, input, settings).Live();
while (!host.IsQuitting)
{
    if (input.TryTake(out var text))
        Console.WriteLine(Answer(text));
    else if (input.HasEnded)
        host.Quit();
    else if (pace.IsResting)
        Thread.Sleep(HeadlessHost.FrameLength);
    else
        host.Step();
}
return 0;

string Answer(string line)
{
    var answer = orders.Answer(line);
    diary?.Note(line, answer);
    return answer;
}
