using System.Text;
using Brinewake.Server;
using Brinewake.Server.Players;
using Quarvel.Corvane;
using Quarvel.Corvane.Chat;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>Two people at two games talk by hand.</summary>
public sealed class MatchChatTests : TwoPlayerTest
{
    [Fact]
    public void Two_people_talk_from_the_rules_into_the_match_and_one_has_enough_of_it_for_a_while()
    {
        Meet();
        In(Ida, () => Say("Ahoy, <b>Bo</b>"));
        In(Bo, () =>
        {
            WaitFor("Ahoy, <b>Bo</b>");
            Assert.Equal(1, Find<BadgeChatMessage>("Open chat/Badge").Count);
            Open();
            Assert.Equal("Ahoy, <b>Bo</b>", LastWords());
            Tap("Input/Words");
            Type("Half a sen");
            Tap("Chat/Header/Close");
            Step(seconds: 0.5);
            Assert.False(ChatView.IsVisible);
        });
        In(Ida, () =>
        {
            Tap("Chat/Header/Close");
            Step(seconds: 0.5);
            Tap("Continue");
        });
        foreach (var game in (SeparateRun[])[Ida, Bo])
            In(game, () => WaitFor<FleetSetupPanel>(20));
        In(Bo, () =>
        {
            // What he had begun waits for him in the next scene, and so does what was said.
            Open();
            Assert.Equal("Ahoy, <b>Bo</b>", LastWords());
            Type("tence");
            Press(Key.Enter);
            Type("And more");
            Press(Key.Enter);
            Step(seconds: 0.5);
        });
        In(Ida, () =>
        {
            Open();
            WaitFor("And more");
            Assert.Equal(["Ahoy, <b>Bo</b>", "Half a sentence", "And more"], Words());
            Tap("Header/Mute");
            Step(seconds: 0.5);
        });
        In(Bo, () =>
        {
            StepUntil(() => !Find<TextField>("Input/Words").IsInteractable, 10, "Bo cannot type any more");
            // A game that does not care about the mute gets no further than one that does.
            ChatClient.SendChatMessageToOpponent("I go on");
            Step(seconds: 0.5);
        });
        In(Ida, () =>
        {
            Assert.DoesNotContain("I go on", Words());
            Tap("Header/Unmute");
            Step(seconds: 0.5);
            Tap("Input/Ready messages");
            Step(seconds: 0.5);
            Tap("greetings_text_2");
            Step(seconds: 0.5);
        });
        In(Bo, () =>
        {
            WaitFor("greetings_text_2");
            Type("Thanks");
            Press(Key.Enter);
        });
        In(Ida, () => WaitFor("Thanks"));
    }

    [Fact]
    public void The_chat_covers_the_own_board_only_while_nobody_shoots_at_it()
    {
        Meet();
        In(Ida, () => Tap("Continue"));
        PlaceFleets();
        In(Ida, () =>
        {
            WaitForTurn();
            Open();
            Assert.True(ChatView.ShowsTalk);
        });
        In(Bo, () =>
        {
            WaitForTurn();
            Open();
            Assert.Equal((true, false), (ChatView.IsVisible, ChatView.ShowsTalk));
        });
        In(Ida, () =>
        {
            Shoot(TilesOf(Enemy, withShip: false)[0]);
            StepUntil(static () => !ChatView.ShowsTalk, 10, "her own board is free");
        });
        In(Bo, () =>
        {
            StepUntil(static () => ChatView.ShowsTalk, 10, "the talk is back");
            Type("Missed!");
            Press(Key.Enter);
        });
        In(Ida, () => WaitFor("Missed!"));
    }

    [Fact]
    public void A_stranger_who_insults_is_reported_with_what_he_has_said()
    {
        MeetStranger();
        In(Bo, () =>
        {
            WaitFor<FleetSetupPanel>(40);
            ChatClient.SendPredefinedChatMessageToOpponent("anger_text_4");
            Say("You old barnacle");
        });
        In(Ida, () =>
        {
            WaitFor<FleetSetupPanel>(40);
            WaitFor("You old barnacle");
            Open();
            Tap("Header/Report");
            Answer("Report");
            Type("He calls me names");
            Answer("OK");
            var mails = Path.Combine(Get<ServerSettings>().Folder, "Mails");
            StepUntil(() => Directory.Exists(mails) && Directory.GetFiles(mails).Length > 0, 20, "the mail is written");
            var mail = File.ReadAllText(Assert.Single(Directory.GetFiles(mails)));
            Assert.Contains("He calls me names", mail, StringComparison.Ordinal);
            Assert.Contains("You old barnacle", mail, StringComparison.Ordinal);
            Assert.Contains("You will pay for that ship.", mail, StringComparison.Ordinal);
            StepUntil(() => !Find("Chat/Header").Children.Any(static part => part is { Name: "Report", Active: true }), 10, "once is enough");
        });
    }

    [Fact]
    public void Who_has_muted_a_stranger_does_not_hear_him_again_after_either_program_has_started_anew()
    {
        MeetStranger();
        PlaceFleets();
        foreach (var game in (SeparateRun[])[Ida, Bo])
            In(game, () => StepUntil(static () => SavedRoomData.Current is not null, 60, "the match can be found again"));
        In(Ida, static () => ChatClient.Instance!.Mute(true));
        foreach (var game in (SeparateRun[])[Bo, Ida])
        {
            In(game, () =>
            {
                RestartProcess();
                StartProgram();
                Answer("Reconnect");
                StepUntil(static () => GameStateManager.Instance is { CurrentGameState: GameState.Player1Turn or GameState.Player2Turn }, 600,
                    "the player is back");
            });
            Step(seconds: 3);
            Assert.Equal((true, true), (
                Of(Ida, static () => ChatClient.Instance!.HasMutedOpponent), Of(Bo, static () => ChatClient.Instance!.IsMutedByOpponent)));
        }
    }

    [Fact]
    public void What_a_person_decides_about_the_chat_holds_at_once()
    {
        var bo = Of(Bo, static () => BAASManager.Instance.Account.BaasId!);
        Meet();
        In(Bo, Open);
        foreach (var voice in (Voice[])[Voice.Silenced, Voice.Free, Voice.ToHimself, Voice.Free])
        {
            _ = Get<IGrainFactory>().GetGrain<IPlayer>(bo).GiveVoice(voice);
            In(Bo, () => StepUntil(
                () => (ChatClient.ChatIsDisabled, ChatClient.ChatIsFakeChat) == (voice == Voice.Silenced, voice == Voice.ToHimself), 10, $"{voice}"));
            Step(seconds: 1);
            Assert.Equal((voice != Voice.Silenced, voice != Voice.Silenced), (
                Of(Bo, () => Find<TextField>("Input/Words").IsInteractable),
                Of(Ida, static () => ChatPermission.Now.Type == ChatType.FreeChat)));
            // A changed game would speak all the same.
            In(Bo, () =>
            {
                var marks = (ChatClient.ChatIsDisabled, ChatClient.ChatIsFakeChat);
                (ChatClient.ChatIsDisabled, ChatClient.ChatIsFakeChat) = (false, false);
                ChatClient.SendChatMessageToOpponent($"{voice}");
                (ChatClient.ChatIsDisabled, ChatClient.ChatIsFakeChat) = marks;
            });
            Step(seconds: 1);
        }
        Assert.Equal(["Free", "Free"], Of(Ida, Words));
    }

    [Fact]
    public void What_a_stranger_says_is_translated_where_a_service_is_named()
    {
        using var service = new WebServer(new() { ["translate_a/single"] = Encoding.UTF8.GetBytes("""[[["Fire!"]]]""") });
        Meet();
        In(Ida, () => Say("Feuer!"));
        In(Bo, () =>
        {
            WaitFor("Feuer!");
            Constants.TranslatorURL = service.Address.TrimEnd('/');
            Open();
            Tap("Row0/Indent/Translate");
            StepUntil(() => LastWords().StartsWith("Fire!", StringComparison.Ordinal), 10, "Bo reads it in his language");
            Step(seconds: 0.5);
            Tap("Row0/Indent/Translate");
            Step(seconds: 0.5);
            Assert.Equal("Feuer!", LastWords());
        });
    }

    void PlaceFleets()
    {
        foreach (var game in (SeparateRun[])[Ida, Bo])
        {
            In(game, () =>
            {
                WaitFor<FleetSetupPanel>(40);
                Tap("START BATTLE");
            });
        }
    }

    void MeetStranger()
    {
        foreach (var game in (SeparateRun[])[Ida, Bo])
        {
            In(game, () =>
            {
                StartInterfaceManager.OnChangeView("qm");
                Step(seconds: 1);
                Tap("QUICK MATCH");
                StepUntil(static () => WindowManager.CurrentWindow is TextWindow, 10, "the player reads what such a match counts for");
                Answer("Continue");
            });
        }
    }

    void Meet()
    {
        In(Ida, () =>
        {
            FriendMatch.Host(null, "den");
            Step(seconds: 2);
        });
        In(Bo, () =>
        {
            FriendMatch.Join(null, "Ida", "den");
            WaitFor<GameRulePanel>();
        });
        In(Ida, () => WaitFor<GameRulePanel>());
        Step(seconds: 1);
    }

    void Open()
    {
        Tap("Open chat");
        Step(seconds: 0.5);
    }

    void Say(string text)
    {
        Open();
        Type(text);
        Tap("Input/Send");
        Step(seconds: 0.5);
    }

    void WaitFor(string words) => StepUntil(() => Words() is [.., var last] && last == words, 10, $"\"{words}\" has arrived");

    string LastWords() => Find("Chat/Middle/Talk").GetAllInTree<Label>()[^1].Text;

    /// <summary>What both have said, without the notices between.</summary>
    static List<string> Words() =>
    [
        .. ChatClient.Instance!.StreamChat.Where(static said => said.ChatMessageType < ChatMessageType.SystemNotification)
            .Select(static said => said.Message!),
    ];
}
