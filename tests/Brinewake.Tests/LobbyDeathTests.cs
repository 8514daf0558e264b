using Brinewake.Rival;
using Brinewake.Server.Tests;
using Quarvel.Corvane;
using Quarvel.Corvane.Chat;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>A server in a process of its own, which dies while Ida sits in the lobby and her friend Bo in the menu.</summary>
public sealed class LobbyDeathTests : RoadTest
{
    /// <summary>Without a server the games live through minutes while a few real milliseconds pass.</summary>
    const double LongInTheGame = 3600;
    readonly DirectoryInfo serverFolder = Directory.CreateTempSubdirectory("brinewake-server-");
    readonly List<PacedLine> lines = [];
    readonly SeparateRun ida;
    readonly SeparateRun bo;
    ServerProcess server;

    public LobbyDeathTests()
    {
        server = Wait(ServerProcess.Start(serverFolder.FullName));
        (ida, bo) = (Start("Ida"), Start("Bo"));
    }

    [Fact]
    public void People_posts_and_badges_are_back_with_the_server_and_nobody_has_done_anything()
    {
        var idOfBo = "";
        var idOfIda = "";
        In(bo, () => idOfBo = BAASManager.Instance.Account.BaasId!);
        In(ida, () =>
        {
            idOfIda = BAASManager.Instance.Account.BaasId!;
            PlayerPrefsWrapper.SetInt("PWFLP_lpvt", (int)PWFLobbyPanelViewType.SplitView);
            var isFriend = false;
            BAASManager.Instance.AddFriend(idOfBo, () => isFriend = true, static error => Assert.Fail(ErrorWindow.GetRawErrorMessage(error)));
            StepUntil(() => isFriend, 20, "Bo is a friend");
            Tap("WITH A FRIEND");
            WaitFor<PWFParentPanel>();
        });
        In(bo, () => GlobalChatManager.Instance.SubscribeToGlobalChannels(static (_, _) => { }));
        Step(seconds: 1);
        In(bo, static () => Post("before"));
        In(ida, () =>
        {
            StepUntil(() => IsThere("Here now"), 30, "Ida sees Bo");
            StepUntil(() => Shows("before"), 30, "Ida hears Bo");
        });

        Wait(server.DisposeAsync().AsTask());
        Await(ida, () => Shows("Connecting…"), "Ida reads that the line is away");
        server = Wait(ServerProcess.Start(serverFolder.FullName, server.Address));
        Await(ida, () => BackendRTTManager.IsConnected && IsThere("Here now"), "Ida sees Bo again");
        Await(bo, static () => BackendRTTManager.IsConnected, "Bo is back"); // who writes now is signed in on the way
        In(bo, () =>
        {
            Post("after");
            var whisper = ChatMessage.CreateChatMessage(ChatMessageType.WhisperMessage, "psst", Profile.GetPlayerData());
            GlobalChatManager.Instance.SendWhisperMessage(idOfIda, new HumanPlayerData { Id = idOfIda }, whisper);
        });
        Await(ida, () => Shows("after") && Find<BadgeChatMessage>("TabWhispers/Badge").Count == 1, "Ida hears Bo again");
        In(ida, static () => Assert.Null(WindowManager.CurrentWindow));
    }

    public override void Dispose()
    {
        GC.SuppressFinalize(this);
        foreach (var line in lines)
            Wait(line.DisposeAsync().AsTask());
        Wait(server.DisposeAsync().AsTask());
        serverFolder.Delete(recursive: true);
        base.Dispose();
    }

    static void Post(string text) => GlobalChatManager.Instance.SendPublicChatMessage(
        ChannelName.Global, ChatMessage.CreateChatMessage(ChatMessageType.TextMessage, text, Profile.GetPlayerData()));

    SeparateRun Start(string name)
    {
        var game = StartRun(name);
        In(game, () =>
        {
            var line = new PacedLine(game.Host, server.Address, TimeProvider.System);
            lines.Add(line);
            GameScenes.Connect(line.Line);
            StartProgram();
            StepUntil(() => line.Line.IsOpen && BAASManager.IsAvailable, 20, "the server lets the game in");
            (EnterLobbyCover.HasCoverUnlocked, UserFlags.IsLobbyChatGiven) = (true, true);
        });
        return game;
    }

    void Await(SeparateRun game, Func<bool> condition, string what) => In(game, () => StepUntil(condition, LongInTheGame, what));

    bool IsThere(string heading) => Host.Scenes.FindAll<PlayerEntry>().Count == 1 && Shows(heading);
    bool Shows(string text) => Host.Scenes.FindAll<Label>().Exists(label => label.Text == text);

    static void Wait(Task task) => task.GetAwaiter().GetResult();
    static T Wait<T>(Task<T> task) => task.GetAwaiter().GetResult();
}
