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

namespace Brinewake.Tests;

/// <summary>
/// Two whole games and their server in one test, on one clock: a frame of one game is a frame of the other, and the server's time goes with
/// them. Both stand in their menu and have signed in when the test begins; <c>In(Ida, () => ...)</c> is Ida's hand. More can join them.
/// </summary>
public abstract class TwoPlayerTest : RoadTest, IAsyncLifetime
{
    static readonly TimeSpan longestWork = TimeSpan.FromMinutes(2);
    readonly DirectoryInfo serverFolder = Directory.CreateTempSubdirectory("brinewake-server-");
    readonly Dictionary<SeparateRun, PacedLine> lines = [];
    readonly GamesClock clock;
    readonly HttpClient browser = new();
    WebApplication server = null!;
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

    /// <summary>The line of one of the two games. Its answers come in that game's frames.</summary>
    protected IServerLine LineOf(SeparateRun game) => lines[game].Line;

    /// <summary>A part of the running server.</summary>
    protected T Get<T>() where T : notnull => server.Services.GetRequiredService<T>();

    public async ValueTask InitializeAsync()
    {
        // Games that are killed again and again sign in more often than people do.
        var starting = ServerProgram.Start(
            ["--Trials", "true", "--Data", serverFolder.FullName, "--urls", "http://127.0.0.1:0", "--SignInsEachMinute", "1000"], clock);
        await LetTimePass(starting, () => Step());
        server = await starting;
        foreach (var game in (SeparateRun[])[Ida, Bo])
            SignIn(game);
    }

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
            await LetTimePass(server.StopAsync(), () => clock.Advance(HeadlessHost.FrameLength));
            await server.DisposeAsync();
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
        var answer = Task.Run(async () => await (await browser.PostAsync(new Uri(address), content)).Content.ReadAsStringAsync());
        while (!answer.Wait(TimeSpan.FromMilliseconds(10)))
            Step();
        return answer.Result;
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

    void SignIn(SeparateRun game) => In(game, () =>
    {
        Connect(game);
        StartProgram();
        StepUntil(() => LineOf(game).IsOpen, 10, "the server lets the game in");
    });

    void Connect(SeparateRun game)
    {
        lines[game] = new PacedLine(game.Host, Get<ServerAddresses>().Own, clock, isConfirmed: true);
        GameScenes.Connect(LineOf(game));
    }

    /// <summary>
    /// No time passes while the server works, or on a busy machine the limits of a game would run out before anybody could keep them. What a
    /// trial holds back needs time to pass.
    /// </summary>
    void AwaitServer()
    {
        if (lines.Count == 0)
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
        Assert.True(
            SpinWait.SpinUntil(
                () => clock.HasRung && work.IsDone && lines.Values.Sum(static line => line.LeftToServer) <= trials.Held, longestWork),
            "The server does not come to an end.");
    }

    /// <summary>The server may wait for its clock while it starts and ends.</summary>
    static async Task LetTimePass(Task meanwhile, Action goOn)
    {
        while (await Task.WhenAny(meanwhile, Task.Delay(HeadlessHost.FrameLength)) != meanwhile)
            goOn();
        await meanwhile;
    }
}
