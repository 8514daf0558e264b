namespace Brinewake.Gallery.Halls;

/// <summary>What two players say to each other beside their match.</summary>
public sealed class MatchTalk() : MatchHall(GameType.MultiPlayerQuickmatch)
{
    internal override IEnumerator<Wait> Enter()
    {
        SilentNetworker.Meet();
        MadeUpAccount.SignIn();
        return base.Enter();
    }

    /// <summary>On a wide screen the last words stand below the own board.</summary>
    public IEnumerator<Wait> LastWords()
    {
        MadeUp.Talk();
        return BeginTurn();
    }

    /// <summary>In the own turn the talk covers the own board. Where a service is named, the words of others can be translated.</summary>
    public IEnumerator<Wait> MatchChat()
    {
        Constants.TranslatorURL = "http://127.0.0.1";
        for (var begin = LastWords(); begin.MoveNext();)
            yield return begin.Current;
        ChatView.Show();
        yield return Wait.Seconds(0.5);
    }

    /// <summary>Under fire only the line is left of the chat. What is said meanwhile shows above it for a while.</summary>
    public IEnumerator<Wait> ChatUnderFire()
    {
        for (var chat = MatchChat(); chat.MoveNext();)
            yield return chat.Current;
        MatchInterface.Current.SetActiveGrid(1);
        MadeUp.Say("bo", ChatMessageType.TextMessage, "Here it comes!");
        yield return Wait.Seconds(0.5);
    }

    public IEnumerator<Wait> EmptyChat()
    {
        yield return For<FleetSetupPanel>();
        ChatView.Show();
        yield return Wait.Seconds(0.5);
    }

    public IEnumerator<Wait> WaitWithChat()
    {
        yield return For<FleetSetupPanel>();
        GameStateManager.Instance.OnSetupButtonStartPressed();
        yield return Wait.Seconds(1);
    }

    /// <summary>The player still places his own fleet, and sees how long he may.</summary>
    public IEnumerator<Wait> OpponentIsReady()
    {
        yield return For<FleetSetupPanel>();
        Observer.RaiseEvent_NetworkOpponentIsReady(Player.MyOpponent!);
        yield return Wait.Seconds(0.5);
    }

    public IEnumerator<Wait> ReadyPhrases() => OpenMenu(ChatMessageCategory.Battle);
    public IEnumerator<Wait> ReadyEmojis() => OpenMenu(ChatMessageCategory.Emoji);
    public void ReportDisclaimer() => ReportDisclaimerWindow.ShowWindow(WindowPriority.None);

    IEnumerator<Wait> OpenMenu(ChatMessageCategory category)
    {
        for (var chat = MatchChat(); chat.MoveNext();)
            yield return chat.Current;
        var view = Host.Current.Scenes.FindAll<ChatView>()[0].Owner;
        view.GetAllInTree<SmallSquareButton>().Find(static button => button.Owner.Name == "Ready messages")!.Click();
        view.GetInTree<TabView>()!.Open((int)category);
        yield return Wait.Seconds(0.5);
    }
}
