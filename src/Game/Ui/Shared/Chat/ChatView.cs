namespace Quarvel.Corvane.Interface;

/// <summary>
/// The chat beside a match, from the rules to the results. It shows what <see cref="ChatClient.StreamChat"/> holds, so that nothing is lost
/// between two scenes. Each scene has one above its screens, and <see cref="ChatButton"/> opens it. What it shows in a match against the
/// computer stands in <c>ChatView.Challenges.cs</c>.
/// </summary>
public sealed partial class ChatView : Component
{
    const float SecondsOfSpamLock = 3;
    static ChatView? instance;
    ChatPermission? permission;
    ChatPlace place;
    bool isUnderFire;
    bool isMinimized;

    /// <summary>Whether the last words were in view before its place changed, and with it how its lines are broken.</summary>
    bool readsEnd;
    bool isReportSent;

    /// <summary>Beside a fleet that is being placed it stands as long as that takes.</summary>
    Area? besideFleet;

    /// <summary>Where it stands while the scene has a better place for it than the edge of the screen.</summary>
    public Func<ChatPlace?>? FindPlace { get; init; }

    /// <summary>While it shows, the keys belong to it before the screens.</summary>
    public static bool IsVisible => instance.Alive() is { sheet.Active: true };

    /// <summary>Given by the server.</summary>
    public static bool IsAnimatedEmojisUnlocked { get; set; }
    public static HumanPlayerData? OpponentPlayerData => GameSetup.IsAvailable ? GameSetup.Instance.OpponentPlayerData as HumanPlayerData : null;

    /// <summary>Whether the match that is prepared or played has somebody to talk to.</summary>
    public static bool IsOffered => ChatClient.Instance is not null && GameSetup.IsAvailable
        && GameSetup.Instance is { GameType: not GameType.None and { IsOnOneDevice: false } };

    public bool IsMaximized => !isMinimized;

    /// <summary>Whether the player sees at once what is said.</summary>
    public static bool ShowsTalk => IsVisible && instance!.middle.Active;

    /// <summary>
    /// Shots fall on what the chat covers when it is whole, so that it shrinks to its line and grows again after them. Challenges have no line.
    /// </summary>
    public bool IsUnderFire
    {
        get => isUnderFire;
        set
        {
            if (isUnderFire == value)
                return;
            isUnderFire = value;
            if (!IsOffered)
                ShowChallenges();
            else if (value)
                Minimize();
            else
                Maximize();
        }
    }

    public static void Show() => instance.Alive()?.PopIn();
    public static void Hide() => instance.Alive()?.PopOut();

    public static void Toggle()
    {
        if (IsVisible)
            Hide();
        else
            Show();
    }

    /// <summary>Who sends ready messages as fast as he can tap is a nuisance.</summary>
    public static void SetSpamLock() => instance.Alive()?.StartSpamLock();

    public static void DisableReportButton()
    {
        if (instance.Alive() is not { } view)
            return;
        view.isReportSent = true;
        view.ShowPermission();
    }

    /// <summary>Asks what has happened, and sends it with what was said to the people behind the server.</summary>
    public static void ShowReportForm()
    {
        if (OpponentPlayerData?.Id is not { Length: > 0 } culprit)
            return;
        PlayerReport.Ask("Windows/A few words help us.", words => new(culprit, words, History: ChatClient.GetReadableHistory()), DisableReportButton);
    }

    /// <summary>Both boards can be looked at now.</summary>
    public static void OnGameOver() => Hide();

    /// <summary>Stands there beside the fleet, where a wide window has room for it, and goes when there is none.</summary>
    public static void ShowPermanentInFleetSetup(Area? place)
    {
        if (instance.Alive() is not { } view || view.besideFleet == place)
            return;
        var isMoved = view.besideFleet is not null && place is not null;
        if (!isMoved)
            view.PopOut();
        view.besideFleet = place;
        if (!isMoved && place is not null)
            view.PopIn();
    }

    /// <summary>Takes the keys that the screens beneath would take otherwise; false while it does not show, or only stands beside them.</summary>
    internal static bool TakeKeys()
    {
        if (!IsVisible || instance!.besideFleet is not null)
            return false;
        if (Host.Current.Keys.Take(Key.Escape))
            Hide();
        else if (!IsOffered)
            return false;
        else if (Host.Current.Keys.Take(Key.Enter))
            instance!.input.TakeKeyboard();
        return true;
    }

    public void PopIn()
    {
        if (!(IsOffered || HasChallenges) || sheet.Active)
            return;
        sheet.Active = true;
        isMinimized = isUnderFire;
        permission = null;
        ShowTalk();
        Follow();
        input.Text = ChatClient.Instance?.Draft ?? "";
        if (IsOffered && besideFleet is null)
            input.TakeKeyboard();
        var group = sheet.Get<ElementGroup>()!;
        Tween.Kill(group);
        group.Opacity = 0;
        group.FadeTo(1, Look.Move / 2).InRealTime();
        Shown?.Invoke(true);
    }

    public void PopOut()
    {
        if (!sheet.Active)
            return;
        CloseMenu();
        sheet.Active = false;
        Shown?.Invoke(false);
    }

    public void Minimize()
    {
        isMinimized = true;
        Arrange();
    }

    public void Maximize()
    {
        isMinimized = false;
        Arrange();
    }

    /// <summary>Raised when it has come or gone.</summary>
    internal static event Action<bool>? Shown;

    protected override void Created()
    {
        instance = this;
        Build();
        ChatClient.HistoryGrew += Add;
        RadioSilenceManager.Lifted += ShowOpponent;
        GlobalChatManager.OnReceivedChallengeOver += OnChallengeOver;
    }

    protected override void Destroyed()
    {
        ChatClient.HistoryGrew -= Add;
        RadioSilenceManager.Lifted -= ShowOpponent;
        GlobalChatManager.OnReceivedChallengeOver -= OnChallengeOver;
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    protected override void Frame()
    {
        if (!sheet.Active)
            return;
        if (IsOffered || HasChallenges)
            Follow();
        else
            PopOut();
    }

    /// <summary>Both players may change their minds at any time, and the screen beneath may be another one.</summary>
    void Follow()
    {
        var found = besideFleet is { } beside ? new(beside, null) : FindPlace?.Invoke() ?? ChatPlace.Beside(Owner.Element!.Size);
        if (!IsOffered)
            found = found.WithHeight(HeaderHeight + (3 * Padding) + talk.PreferredHeight(found.Whole.Width - (2 * Padding)));
        if (found != place)
        {
            readsEnd = talk.IsAtEnd;
            place = found;
            Arrange();
        }
        StandOnField();
        if (ChatPermission.Now is var now && now != permission)
        {
            permission = now;
            ShowPermission();
        }
    }

    static bool Send(string text)
    {
        var isOnItsWay = ChatClient.SendChatMessageToOpponent(ChatClient.Filter(text));
        if (isOnItsWay)
            Tracker.Instance.OnChatMessageSent(ChatMessageType.TextMessage);
        return isOnItsWay;
    }

    void StartSpamLock()
    {
        CloseMenu();
        buttonMenu.IsInteractable = false;
        After(SecondsOfSpamLock, () => buttonMenu.IsInteractable = true);
    }

    /// <summary>Friends and people in the same room settle it among themselves.</summary>
    bool CanReport => !isReportSent && ChatClient.EnableUserReporting && !RadioSilenceManager.IsOpponentRadioSilent
        && GameSetup.IsAvailable && GameSetup.Instance.GameType.IsAgainstStranger;

    static void OnButtonReportUser() => ReportDisclaimerWindow.ShowWindow(WindowPriority.None);

    void OnButtonMuteUser() => ChatClient.Instance?.Mute(!ChatClient.Instance.HasMutedOpponent);
}
