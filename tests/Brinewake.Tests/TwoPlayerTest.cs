using System.Diagnostics;
using Brinewake.Line;
using Brinewake.Rival;
using Brinewake.Server;
using Brinewake.Server.Cluster;
using Brinewake.Server.Scripts;
using Brinewake.Server.Trials;
using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.DependencyInjection;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>
/// Two whole games and their server in one test, on one clock: a frame of one game is a frame of the other, and the server's time goes with
/// them. Both stand in their menu and have signed in when the test begins; <c>In(Ida, () => ...)</c> is Ida's hand. More can join them.
/// </summary>
public abstract class TwoPlayerTest : RoadTest, IAsyncLifetime
{
    const int SpinsBeforeSleep = 200;
    static readonly TimeSpan longestWork = TimeSpan.FromMinutes(2);
    readonly DirectoryInfo serverFolder = Directory.CreateTempSubdirectory("brinewake-server-");
    readonly Dictionary<SeparateRun, PacedLine> lines = [];
    readonly GamesClock clock;
    readonly HttpClient browser = new();
    WebApplication? server;
    int workHeard;

    protected TwoPlayerTest()
    {
        clock = new GamesClock(Host.Clock.Now);
        Host.Stepped += () =>
        {
            clock.Advance(HeadlessHost.FrameLength);
            AwaitServer();
        };
        Ida = StartRun("Ida");
        Bo = StartRun("Bo");
    }

    protected SeparateRun Ida { get; }
    protected SeparateRun Bo { get; }
    protected SeparateRun[] Games => [Ida, Bo];

    /// <summary>The time of the server and of both games.</summary>
    protected TimeProvider Time => clock;
    protected bool IsServerAway => server is null;

    /// <summary>With which the server starts. Games that are killed again and again sign in more often than people do.</summary>
    protected virtual string[] ServerArguments =>
        ["--Trials", "true", "--Data", serverFolder.FullName, "--urls", "http://127.0.0.1:0", "--SignInsEachMinute", "1000"];

    /// <summary>The line of one of the two games. Its answers come in that game's frames.</summary>
    protected IServerLine LineOf(SeparateRun game) => lines[game].Line;

    /// <summary>A part of the running server.</summary>
    protected T Get<T>() where T : notnull => server!.Services.GetRequiredService<T>();

    public async ValueTask InitializeAsync()
    {
        var starting = ServerProgram.Start(ServerArguments, clock);
        await LetTimePass(starting, () => Step());
        server = await starting;
        foreach (var game in Games)
            SignIn(game);
    }

    /// <summary>The games go on without it. It waits half a minute for those who do not go.</summary>
    protected void StopServer()
    {
        var stopped = server!;
        server = null;
        StepWhile(async () =>
        {
            await stopped.StopAsync();
            await stopped.DisposeAsync();
        }, TimeSpan.FromMilliseconds(1));
    }

    /// <summary>With the same data, at another address.</summary>
    protected void StartServer() => StepWhile(async () => server = await ServerProgram.Start(ServerArguments, clock), HeadlessHost.FrameLength);

    /// <summary>One more game, which stands in its menu like the first two.</summary>
    protected SeparateRun Join(string name)
    {
        var game = StartRun(name);
        SignIn(game);
        return game;
    }

    public async ValueTask DisposeAsync()
    {
        GC.SuppressFinalize(this);
        foreach (var line in lines.Values)
            await line.DisposeAsync();
        try
        {
            Dispose();
        }
        finally
        {
            if (server is not null)
            {
                await LetTimePass(server.StopAsync(), () => clock.Advance(HeadlessHost.FrameLength));
                await server.DisposeAsync();
            }
            serverFolder.Delete(recursive: true);
        }
    }

    /// <summary>What is true in one of the two games.</summary>
    protected T Of<T>(SeparateRun game, Func<T> look)
    {
        T seen = default!;
        In(game, () => seen = look());
        return seen;
    }

    /// <summary>Calls the server as somebody without a game can.</summary>
    protected string CallAsStranger<T>(string call, T request) where T : notnull
    {
        using var content = new StringContent(Forms.Write(request));
        return Post(Get<ServerAddresses>().Own + Protocol.CallPath + call, content);
    }

    string Post(string address, HttpContent content)
    {
        var answer = "";
        StepWhile(async () => answer = await (await browser.PostAsync(new Uri(address), content)).Content.ReadAsStringAsync(),
            HeadlessHost.FrameLength);
        return answer;
    }

    /// <summary>Chooses a new password by the link of a mail.</summary>
    protected void ResetPassword(string email, string password)
    {
        var mails = Path.Combine(serverFolder.FullName, "Mails");
        Directory.Delete(mails, recursive: true);
        CallAsStranger(Wire.ResetPassword.Name, new ResetPassword(email));
        var mail = File.ReadAllText(Assert.Single(Directory.GetFiles(mails)));
        var page = mail[mail.IndexOf("http://", StringComparison.Ordinal)..];
        using var form = new FormUrlEncodedContent([new("password", password), new("again", password)]);
        Assert.Contains("is set", Post(page[..page.IndexOfAny(['\r', '\n'])], form), StringComparison.Ordinal);
    }

    protected string? Link(SeparateRun game, string address, string password) =>
        Ask(game, (backend, onSuccess, onError) => backend.LinkEmailAccount(address, password, onSuccess, onError));

    /// <summary>What the player reads when it has failed, or none.</summary>
    protected string? Ask(SeparateRun game, Action<BAASManager, Action, Action<Dictionary<string, List<string>>>> ask)
    {
        var (isOver, failure) = (false, default(string));
        In(game, () =>
        {
            ask(BAASManager.Instance, () => isOver = true, error => (isOver, failure) = (true, ErrorWindow.GetRawErrorMessage(error)));
            StepUntil(() => isOver, 40, "the server has answered");
        });
        return failure;
    }

    /// <summary>For the server and all games.</summary>
    protected void LetPass(TimeSpan time)
    {
        foreach (var game in lines.Keys)
            In(game, () => game.Host.LetPass(time));
        clock.Advance(time);
    }

    /// <summary>Whoever has lost his line is missed by then.</summary>
    protected void AwaitLoss() => Step(Protocol.LostAfter.TotalSeconds + 2);

    /// <summary>A game that starts again signs in again, by what its data folder remembers.</summary>
    protected override void RestartProcess(bool saves = false)
    {
        var game = lines.Keys.FirstOrDefault(game => game.Host == Host);
        base.RestartProcess(saves);
        if (game is null)
            return;
        AwaitServer(); // no program starts so fast that what the last one asked for is still being done
        _ = lines[game].DisposeAsync();
        Connect(game);
    }

    /// <summary>The game goes on without its server until it starts again.</summary>
    protected void LoseLine(SeparateRun game) => _ = lines[game].DisposeAsync();

    /// <summary>Waits until the server has all that the player in hand has won or changed.</summary>
    protected void LetAllGoUp()
    {
        StepUntil(static () => BAASManager.IsAvailable, 20, "the player is signed in"); // the menu waits for that only for a while
        BAASManager.Instance.UploadPublicData();
        StepUntil(static () => !((CloudBackendManager)BAASManager.Instance).IsSynchronising, 10, "nothing is on its way");
    }

    /// <summary>On each day, and with tickets for both.</summary>
    protected void OpenRatedMatches()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Get<ServerSettings>().Folder, "Content")).FullName;
        File.WriteAllText(Path.Combine(folder, "constants.json"), """{"BattleRatedGameSettings":null}""");
        Get<ServerSettings>().Content = folder;
        foreach (var game in Games)
            LineOf(game).Call("trial/Give", "{\"currencies\":{\"BRGameTicket\":3}}", static _ => { });
    }

    protected void Seek(SeparateRun game, GameType type)
    {
        Prepare(game, type);
        In(game, static () => CorvaneNetworkManager.StartMatchmaking());
    }

    protected void Prepare(SeparateRun game, GameType type) => In(game, () =>
    {
        Profile.SetDisplayName(game == Ida ? "Ida" : "Bosse");
        GameSetup.Kill();
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) =
            (type, type == GameType.MultiPlayerBattleRatingMatch ? RuleType.Salvo : RuleType.Streak, FleetSetupType.Standard);
        CorvaneNetworkManager.SetNetworker(NetworkerType.Online);
    });

    void SignIn(SeparateRun game) => In(game, () =>
    {
        Connect(game);
        StartProgram();
        StepUntil(() => LineOf(game).IsOpen, 10, "the server lets the game in");
    });

    /// <param name="road">The address at which the game finds the server, when that is not the server's own.</param>
    protected virtual void Connect(SeparateRun game, string? road = null)
    {
        lines[game] = new PacedLine(game.Host, road ?? Get<ServerAddresses>().Own, clock, isConfirmed: true);
        var line = lines[game];
        game.Host.AwaitsAnswer = () => line.AnswersOnTheirWay > 0; // the next try comes with the games' time, and needs no real one
        GameScenes.Connect(LineOf(game));
    }

    /// <summary>
    /// No time passes while the server works, or on a busy machine the limits of a game would run out before anybody could keep them. What a
    /// trial holds back needs time to pass.
    /// </summary>
    void AwaitServer()
    {
        if (lines.Count == 0 || IsServerAway)
            return;
        AwaitWork();
        if (Get<GrainWork>().Done is var done && done == workHeard)
            return;
        workHeard = done;
        foreach (var line in lines.Values.Where(static line => line.Line.IsOpen))
            line.Line.Send(default, ""); // whatever the server has told comes before its answer to that
        AwaitWork();
    }

    void AwaitWork()
    {
        var (trials, work) = (Get<TrialSwitch>(), Get<GrainWork>());
        var (spinner, watch) = (new SpinWait(), Stopwatch.StartNew());
        while (!clock.HasRung || !work.IsDone || lines.Values.Sum(static line => line.LeftToServer) > trials.Held)
        {
            Assert.True(watch.Elapsed < longestWork, "The server does not come to an end.");
            spinner.SpinOnce(SpinsBeforeSleep); // most of it is done in a part of the millisecond that the shortest sleep takes
        }
    }

    /// <param name="pace">How long each frame really takes.</param>
    void StepWhile(Func<Task> work, TimeSpan pace)
    {
        for (var working = Task.Run(work); !working.Wait(pace);)
            Step();
    }

    /// <summary>The server may wait for its clock while it starts and ends.</summary>
    static async Task LetTimePass(Task meanwhile, Action goOn)
    {
        while (await Task.WhenAny(meanwhile, Task.Delay(HeadlessHost.FrameLength)) != meanwhile)
            goOn();
        await meanwhile;
    }
}
