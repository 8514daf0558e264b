/*
 * Sends challenges between separate runs of the game and follows them to a match, a refusal or a
 * dead end. Challenge sends one and waits until the other side is asked; Answer or a click on a
 * notice replies; LetBegin has Ida confirm with Play and waits for the rule panel in both. Many
 * checks go by what a player can read, through Reads, and IsWaiting tells whether a run is still
 * tied to a challenge. In and Of pick the run whose singletons the code sees, so helpers that use
 * Instance have to be called inside them.
 */
using Brinewake.Server.Scripts;
using Quarvel.Corvane;
using Quarvel.Corvane.Chat;
using Quarvel.Corvane.Interface;
using Quarvel.Corvane.Networking;

namespace Brinewake.Tests;

/// <summary>Ida challenges Bo.</summary>
public sealed class ChallengeTests : TwoPlayerTest
{
    const string Gone = " is not there any more.";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_clicks_later_both_choose_the_rules(bool isInMatch)
    {
        if (isInMatch)
            In(Bo, () => StartMatch(RuleType.OneShot));
        Challenge(Ida, Bo);
        In(Bo, () =>
        {
            Step(seconds: 0.5);
            if (isInMatch)
                Tap("Answers/Accept");
            else
                Answer("Yes");
            Step(seconds: 1);
        });
        LetBegin();
    }

    /// <summary>After 370 seconds a window that comes back begins anew, but not when somebody waits for its player.</summary>
    [Theory]
    [InlineData(5, false, "clicks"), InlineData(400, false, "clicks"), InlineData(400, false, "returns")]
    [InlineData(5, true, "clicks"), InlineData(5, false, "clicks while the game has to restart")]
    public void A_player_who_is_elsewhere_is_called(int secondsAway, bool isInMatch, string answer)
    {
        // The 5 and the 400 lie on either side of those 370 seconds, so both a window that resumes
        // and one that would begin anew are covered.
        In(Bo, () =>
        {
            if (isInMatch)
                StartMatch(RuleType.OneShot);
            Host.Minimise();
            Step(seconds: secondsAway);
        });
        var id = IdOf(Bo);
        In(Ida, () => Send(id));
        In(Bo, () =>
        {
            StepUntil(() => Host.Notices.Count > 0, 10, "he is called");
            Assert.EndsWith(" challenges you to a match!", Host.Notices[0], StringComparison.Ordinal);
            if (answer.StartsWith("clicks", StringComparison.Ordinal))
                Host.ClickNotice();
            // The restart comes right after the click, so the acceptance has to outlive it.
            if (answer.EndsWith("restart", StringComparison.Ordinal))
                RestartHandler.RestartApplication();
            // Coming back without a click accepts nothing, so he is asked and has to say yes
            // himself.
            if (answer == "returns")
            {
                Host.Platform.BringToFront();
                Step(seconds: 2);
                Answer("Yes");
            }
            StepUntil(HasAccepted, 10, "he has accepted");
            Step(seconds: 1);
        });
        LetBegin();
    }

    [Fact]
    public void A_window_behind_others_comes_forward_and_asks()
    {
        In(Bo, () => Host.IsBehind = true);
        Challenge(Ida, Bo);
        In(Bo, () =>
        {
            // Here the click brings the window forward and the question stays open, whereas a
            // click on the notice of a minimised game accepts at once.
            Host.ClickNotice();
            Step(seconds: 3);
            Assert.Equal((false, true), (Host.IsBehind, IsAsked()));
            Answer("No");
            Host.Minimise();
        });
        In(Ida, () => StepUntil(() => Reads("Bo does not want to play now."), 10, "she hears of it"));
    }

    [Fact]
    public void Who_has_not_joined_the_talk_is_asked_all_the_same()
    {
        In(Bo, () =>
        {
            RestartProcess(saves: true);
            RemoteConfigManager.EnableChatManagerAtStart = false;
            StartProgram();
            StepUntil(static () => BackendRTTManager.IsConnected, 10, "the server lets him in");
            Assert.False(GlobalChatManager.Instance.IsConnected);
        });
        Challenge(Ida, Bo);
        In(Bo, () => Answer("Yes"));
        LetBegin();
    }

    /// <summary>He has clicked, and then the server is gone.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Nobody_connects_for_ever(bool cancels)
    {
        In(Bo, () => Host.Minimise());
        var id = IdOf(Bo);
        In(Ida, () => Send(id));
        In(Bo, () =>
        {
            StepUntil(() => Host.Notices.Count > 0, 10, "he is called");
            // The line is cut before the click, so he accepts but can reach nobody. The wait has
            // to end by itself within 21 seconds, or through Cancel, which brings no message.
            LoseLine(Bo);
            Host.ClickNotice();
            StepUntil(static () => WindowManager.CurrentWindow is ProgressIndicatorWindow, 5, "he connects");
            if (cancels)
                Answer("Cancel");
            StepUntil(() => !IsWaiting(), 21, "it ends");
            Step(seconds: 2);
            Assert.Equal(!cancels, Reads("This challenge came to nothing."));
        });
    }

    [Fact]
    public void A_challenge_that_is_over_goes_from_the_match_by_itself()
    {
        In(Bo, () => StartMatch(RuleType.OneShot));
        Challenge(Ida, Bo);
        In(Bo, () =>
        {
            Shoot(TilesOf(Enemy, withShip: false)[0]); // nothing is in the way
            WaitForTurn();
            Assert.True(ChatView.IsVisible);
        });
        LoseLine(Ida);
        // The question has outlasted a shot and a whole round. What takes it away is the loss of
        // its sender, with 70 seconds for the game to notice.
        In(Bo, () => StepUntil(static () => !ChatView.IsVisible, 70, "the question has gone"));
    }

    [Fact]
    public void Only_one_is_asked_when_each_challenges_the_other()
    {
        var (ida, bo) = (IdOf(Ida), IdOf(Bo));
        // The player with the smaller id in ordinal order keeps his challenge, and the other one
        // is asked. With "a1" for Ida and "b2" for Bo, Ida is first and Bo answers. The test sorts
        // them because it does not choose the ids.
        var (first, second) = string.CompareOrdinal(ida, bo) < 0 ? (Ida, Bo) : (Bo, Ida);
        In(Ida, () => Send(bo));
        In(Bo, () => Send(ida));
        Step(seconds: 2);
        Assert.Equal((false, true), (Of(first, IsAsked), Of(second, IsAsked)));
        In(second, () => Answer("Yes"));
        In(first, () =>
        {
            Answer("Play");
            WaitFor<GameRulePanel>(25);
        });
    }

    [Fact]
    public void Who_challenges_a_player_second_waits_for_the_answer_to_the_first()
    {
        var cy = Join("Cy");
        Challenge(Ida, Bo);
        // Kept to compare by reference later: as long as the window holds this same object, Cy's
        // challenge has not pushed Ida's aside.
        var (bo, first) = (IdOf(Bo), Of(Bo, static () => WindowManager.CurrentWindow!.WindowData));
        In(cy, () => Send(bo));
        Step(seconds: 2);
        In(Bo, () =>
        {
            Assert.Same(first, WindowManager.CurrentWindow!.WindowData);
            Answer("No");
            Assert.True(IsAsked());
            Answer("No");
            Assert.False(IsAsked());
        });
    }

    [Fact]
    public void Who_fills_in_a_form_is_asked_after_it()
    {
        In(Bo, static () => TextInputWindow.ShowWindow("Name", "", "", static _ => { }, 20, WindowPriority.None));
        Step(seconds: 1);
        var bo = IdOf(Bo);
        In(Ida, () => Send(bo));
        Step(seconds: 2);
        In(Bo, () =>
        {
            Assert.IsType<TextInputWindow>(WindowManager.CurrentWindow);
            Answer("OK");
            // Works only if the question has waited behind the form and comes up once that is
            // closed.
            Answer("No");
        });
    }

    /// <summary>
    /// The answers differ in who gives them: Bo himself, his game because she is blocked or he
    /// plays online, or nobody, in which case she reads it after a wait. The last flag tells
    /// whether her invitation stays on record, which is so for the busy player alone.
    /// </summary>
    [Theory]
    [InlineData("no", "Bo does not want to play now.", false)]
    [InlineData("blocks", "This player does not want to hear from you.", false)]
    [InlineData("is with others", "This player is busy right now.", true)]
    [InlineData("sleeps", "Bo does not answer.", false)]
    public void The_challenger_reads_why_nobody_comes(string answer, string told, bool isLocked)
    {
        var bo = IdOf(Bo);
        In(Bo, () =>
        {
            if (answer == "blocks")
                Blacklist.AddUser(IdOf(Ida), "Ida");
            if (answer == "is with others")
                CorvaneNetworkManager.SetNetworker(NetworkerType.Online);
        });
        In(Ida, () => Send(bo));
        Step(seconds: 2);
        if (answer == "no")
            In(Bo, () => Answer("No"));
        In(Ida, () => StepUntil(() => Reads(told), 60, $"she reads \"{told}\""));
        Step(seconds: 1);
        Assert.Equal((isLocked, false), (Of(Ida, () => GlobalChatManager.Instance.GetSentInvitation(bo) is not null), Of(Bo, IsAsked)));
    }

    /// <summary>
    /// An invitation from an older version is refused without asking Bo. 2.1.5 gets the refusal
    /// that speaks of versions, while 2.0.99 and a version that cannot be read get the plain one.
    /// </summary>
    [Theory]
    [InlineData("2.0.99", ChatMessageType.ChallengeInvitationDecline)]
    [InlineData("damaged.by.somebody", ChatMessageType.ChallengeInvitationDecline)]
    [InlineData("2.1.5", ChatMessageType.ChallengeInvitationDeclinedByIncompatibleVersions)]
    public void An_old_game_is_answered_by_itself(string version, ChatMessageType answer)
    {
        var bo = IdOf(Bo);
        var heard = ChatMessageType.Undefined;
        In(Ida, () =>
        {
            GlobalChatManager.OnChallengeInvitationDeclineReceived += said => heard = said.ChatMessageType;
            var challenge = ChatMessage.CreateChallengeInvitation(bo);
            // The version travels in the message, so changing it here is enough to make Ida's game
            // pass for an old one.
            challenge.PlayerData!.AppVersion = version;
            GlobalChatManager.Instance.SendPrivateChatMessage(bo, challenge);
            StepUntil(() => heard != ChatMessageType.Undefined, 10, "Bo's game answers");
        });
        Assert.Equal((answer, false), (heard, Of(Bo, IsAsked)));
    }

    /// <summary>The one who is left reads why, unless he has not answered yet; the other one has lost the server and must be free as well.</summary>
    [Theory]
    [InlineData("asked", true, null), InlineData("asked", false, Gone)]
    [InlineData("accepted", true, Gone), InlineData("accepted", false, Gone)]
    [InlineData("begun", true, Gone), InlineData("begun", false, "Your friend has not come.")]
    public void Nobody_waits_when_the_other_or_the_server_dies(string step, bool isIda, string? told)
    {
        // The steps build on each other: "asked" stops here, "accepted" adds his Yes, and "begun"
        // adds her Play after the line is lost. isIda tells whose line that is, and told is what
        // the other one has to read; with null that check is left out.
        Challenge(Ida, Bo);
        if (step != "asked")
            In(Bo, () => Answer("Yes"));
        LoseLine(isIda ? Ida : Bo);
        if (step == "begun")
            In(Ida, () => Answer("Play"));
        if (told is not null)
            In(isIda ? Bo : Ida, () => StepUntil(() => Reads(told), 60, $"the other one reads \"{told}\""));
        Step(seconds: 60);
        foreach (var game in new[] { Ida, Bo })
            In(game, () => Assert.False(IsWaiting(), $"{(game == Ida ? "Ida" : "Bo")} waits"));
    }

    [Fact]
    public void Whose_room_does_not_open_lets_the_other_go()
    {
        Challenge(Ida, Bo);
        In(Bo, () => Answer("Yes"));
        // Makes the server refuse the room. It comes after Bo's yes and before Play, so that he is
        // already waiting when the opening fails.
        Get<TrialSwitch>().Add(new TrialRule(CreateRoom.Name) { Status = 400, Reason = Reason.DamagedRequest });
        In(Ida, () => Answer("Play"));
        In(Bo, () => StepUntil(() => Reads("This challenge came to nothing."), 50, "Bo reads that she does not come"));
        In(Ida, () => StepUntil(() => !IsWaiting(), 10, "Ida is free"));
    }

    [Fact]
    public void Who_is_challenged_again_too_soon_is_left_in_peace()
    {
        Challenge(Ida, Bo);
        In(Bo, () => Answer("Yes"));
        In(Ida, () => Answer("Cancel"));
        In(Bo, () => StepUntil(() => Reads("This challenge came to nothing."), 10, "Bo reads that she does not come"));
        In(Ida, () =>
        {
            Send(IdOf(Bo));
            Send(IdOf(Bo));
            StepUntil(() => Host.Scenes.FindAll<Label>().Exists(static label => label.Text.EndsWith(" 60.0 s", StringComparison.Ordinal)), 5, "she must wait");
        });
    }

    [Fact]
    public void Who_has_said_no_is_asked_again_only_after_a_pause()
    {
        var bo = IdOf(Bo);
        Challenge(Ida, Bo);
        In(Bo, () => Answer("No"));
        In(Ida, () => StepUntil(() => Reads("Bo does not want to play now."), 10, "she hears of it"));
        In(Ida, () =>
        {
            Send(bo);
            StepUntil(() => Reads("You invited this player a moment ago."), 10, "she reads why he is not asked");
            Step(seconds: 10);
        });
        Assert.False(Of(Bo, IsAsked));
        // Challenge fails unless Bo is asked, so this call is itself the proof that the pause is
        // over after some 10 seconds.
        Challenge(Ida, Bo);
    }

    [Fact]
    public void A_stranger_says_nothing_in_the_words_of_the_game()
    {
        var (ida, bo) = (IdOf(Ida), IdOf(Bo));
        Challenge(Ida, Bo);
        In(Bo, () =>
        {
            // The text is Bo's own while the type claims to be a notice of the game. Ida must read
            // the game's wording for that type, with 2.1.910 in it, and not his.
            var refusal = ChatMessage.CreateChallengeInvitationDecline(ida);
            (refusal.ChatMessageType, refusal.Message) = (ChatMessageType.ChallengeInvitationDeclinedByIncompatibleVersions, "3. Free gold at my place!");
            GlobalChatManager.Instance.SendPrivateChatMessage(ida, refusal);
            refusal.ChatMessageType = ChatMessageType.SystemNotificationUserHasChatDisabled;
            GlobalChatManager.Instance.SendPrivateChatMessage(ida, refusal);
        });
        In(Ida, () =>
        {
            StepUntil(() => Reads("2.1.910 or later."), 10, "she reads which version is needed");
            Step(seconds: 2);
            Assert.Null(Conversations.FindWith(bo));
        });
    }

    void LetBegin()
    {
        In(Ida, () =>
        {
            Answer("Play");
            WaitFor<GameRulePanel>(25);
        });
        In(Bo, () => WaitFor<GameRulePanel>(25));
    }

    void Challenge(SeparateRun challenger, SeparateRun other)
    {
        var id = IdOf(other);
        In(challenger, () => Send(id));
        In(other, () => StepUntil(IsAsked, 10, "he is asked"));
    }

    static void Send(string id) => GlobalChatManager.Instance.SendChallengeInvitation("Bo", id, "en", UserOnlineStatus.Online);

    string IdOf(SeparateRun game) => Of(game, static () => BAASManager.Instance.Account.BaasId!);

    /// <summary>
    /// Outside a match the question is a window with Yes; within one it opens the chat.
    /// </summary>
    bool IsAsked() => Reads("Yes") || ChatView.IsVisible;
    /// <summary>
    /// Compares the end of the text, so names and other openings that vary can be left out. A short
    /// text matches any label that ends in it.
    /// </summary>
    bool Reads(string text) => Host.Scenes.FindAll<Label>().Exists(label => label.Text.EndsWith(text, StringComparison.Ordinal));

    /// <summary>
    /// Availability comes first because this is polled while the game may be restarting.
    /// </summary>
    static bool HasAccepted() => GlobalChatManager.IsAvailable && GlobalChatManager.Instance.ChallengeAcceptedOpponentId is not null;

    /// <summary>
    /// Free means all three: no accepted opponent, no network manager and no progress window.
    /// </summary>
    static bool IsWaiting() => GlobalChatManager.Instance.ChallengeAcceptedOpponentId is not null || CorvaneNetworkManager.IsAvailable
        || WindowManager.CurrentWindow is ProgressIndicatorWindow;
}
