/*
 * Plays logins that fail, stall or are refused, and checks what the player sees and whether the
 * game recovers by itself. The constructor registers the scenes and connects a server that the
 * tests answer by hand. Refuse and Tell settle the waiting question, and stepping lets the game
 * react, show a window or try again. StepUntil waits for a new question where the game has to ask
 * without being told to.
 */
namespace Quarvel.Corvane.Tests.Backend;

/// <summary>What a player sees of a login that does not go as it should.</summary>
public sealed class LoginTests : GameTest
{
    readonly PlayedServer server = new();

    public LoginTests() : base(showsContent: false)
    {
        GameScenes.Register(Host.Scenes);
        GameScenes.Connect(server);
    }

    [Fact]
    public void A_version_that_is_switched_off_does_not_get_past_the_start()
    {
        Host.Scenes.Load(BootSceneManager.BootScene);
        StepUntil(() => server.AwaitsAnswer, 5, "the game signs in");
        server.Tell("{\"disableWarning\":\"Too old\",\"downloadUrl\":\"https://sea.example/game\"}");
        StepUntil(static () => WindowManager.WindowIsVisible, 5, "the player is told");
        Assert.Equal("Too old", Find<Label>("TextWindow/Content/Description/Content/Text").Text);
        // Time alone must not carry the player past the warning, so the start interface is still
        // missing after half a minute.
        Step(seconds: 30);
        Assert.Null(StartInterfaceManager.Instance);
        Tap("Update"); // no browser opens here
        Step(seconds: 1);
        // As the page could not be opened, its address is added to the text for the player to
        // copy.
        Assert.EndsWith("\nhttps://sea.example/game", Find<Label>("TextWindow/Content/Description/Content/Text").Text, StringComparison.Ordinal);
        Tap("Close");
        Step(seconds: 1);
        Assert.True(Host.IsQuitting);
    }

    [Fact]
    public void When_a_silent_server_is_back_the_player_is_signed_in_again()
    {
        BAASManager.Instance.Init(null, static () => { });
        server.Tell("{\"profileId\":\"p1\"}");
        Step();
        // The entity does not matter. It only gives the server a question to leave unanswered,
        // which is what puts the game offline.
        BAASManager.Instance.LoadSingletonEntity("Old", static _ => { }, static _ => { });
        server.Refuse(Reason.NoAnswer);
        Step();
        Assert.True(BAASManager.IsOfflineMode);

        // From here the game has to put the login question by itself, since the test calls neither
        // Init nor Reconnect again.
        server.FindAgain();
        server.Tell("{\"profileId\":\"p1\"}");
        Step();
        Assert.Equal((true, false), (BAASManager.IsAvailable, BAASManager.IsOfflineMode));
    }

    [Fact]
    public void Who_starts_before_the_server_is_signed_in_once_it_is_there()
    {
        BAASManager.Instance.Init(null, static () => { });
        for (var attempt = 0; attempt < 2; attempt++)
        {
            server.Refuse(Reason.NoAnswer);
            // Init was called once, so the new question shows that the game repeats the login
            // without help.
            StepUntil(() => server.AwaitsAnswer, 30, "the game tries again");
        }
        server.Tell("{\"profileId\":\"p1\"}");
        Step();
        Assert.True(BAASManager.IsAvailable);
    }

    /// <summary>The player has asked for it, and the line has found the server by itself. His window waits for his own.</summary>
    [Fact]
    public void Of_two_logins_at_once_each_ends()
    {
        server.AsksForParameters = true;
        var ended = 0;
        for (var login = 0; login < 2; login++)
            BAASManager.Instance.Reconnect(() => ended++, static _ => { });
        // Two logins, each followed by its question for parameters, make four answers. The same
        // text serves for both kinds.
        for (var answer = 0; answer < 4; answer++)
        {
            server.Tell("{\"profileId\":\"p1\"}");
            Step();
        }
        Step(seconds: 1);
        // Each caller is called back exactly once: 1 would leave a window waiting, and more than 2
        // would end one twice.
        Assert.Equal(2, ended);
    }

    [Theory]
    [InlineData(Reason.SessionExpired)]
    [InlineData(Reason.NoAnswer)]
    public void Who_was_cut_off_is_signed_in_again(int reason)
    {
        BAASManager.Instance.Init(null, static () => { });
        server.Tell("{\"profileId\":\"p1\"}");
        Step();
        BAASManager.Instance.LoadSingletonEntity("Old", static _ => { }, static _ => { });
        server.Refuse(reason);
        Step();
        Assert.False(BAASManager.IsAvailable);
        // An expired session and a silent server both end in a new login that the game starts
        // itself.
        StepUntil(() => server.AwaitsAnswer, 30, "the game signs in again");
        server.Tell("{\"profileId\":\"p1\"}");
        Step();
        Assert.True(BAASManager.IsAvailable);
    }

    [Theory]
    [InlineData("https://play.example", true, "The server does not answer.")]
    [InlineData("http://127.0.0.1:7420", false, "The server does not answer.")]
    [InlineData("https://play.example", false, "Connect to the internet")]
    public void Only_who_has_no_network_is_sent_to_look_for_it(string address, bool hasNetwork, string told)
    {
        GameScenes.Connect(new PlayedServer { Server = new Uri(address) });
        Host.HasNetwork = hasNetwork;
        ErrorWindow.ShowReconnectWindow(null, null);
        Step(seconds: 0.5);
        Assert.StartsWith(told, Find<Label>("TextWindow/Content/Description/Content/Text").Text);
    }

    [Fact]
    public void Who_guesses_six_times_starts_over_but_not_who_finds_no_server()
    {
        var answers = 0;
        // Seven is one more than the six wrong guesses that lead to a restart, so it would show if
        // unanswered logins were counted.
        for (var attempt = 1; attempt <= 7; attempt++)
        {
            BAASManager.Instance.Reconnect(static () => { }, static _ => { });
            server.Refuse(Reason.NoAnswer);
            Step();
        }
        Assert.False(WindowManager.WindowIsVisible);
        for (var guess = 1; guess <= 6; guess++)
        {
            BAASManager.Instance.LoginWithEmail("ida@example.org", $"guess {guess}", static _ => { }, _ => answers++);
            server.Refuse(Reason.WrongPassword);
            Step();
            // The first five guesses are reported at once. The sixth opens a window first, so the
            // count stays at 5 until that is closed.
            Assert.Equal(Math.Min(guess, 5), answers);
        }
        Step(seconds: 1);
        Tap("Close");
        Step(seconds: 0.5);
        // Closing the window delivers the sixth error and starts the game over.
        Assert.Equal((6, true), (answers, RestartHandler.IsRestarting));
    }

    [Fact]
    public void Without_a_login_whatever_needs_one_asks_for_a_new_start()
    {
        // Nobody has logged in here, so the call reports that it has taken over. The restart
        // itself waits until the player taps the button.
        Assert.True(RestartHandler.HandleRestartCausedByMissingAuthentication());
        Step(seconds: 1);
        Tap("Restart");
        Step(seconds: 0.5);
        Assert.True(RestartHandler.IsRestarting);
    }
}
