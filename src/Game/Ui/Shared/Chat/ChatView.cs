namespace Quarvel.Corvane.Interface;

/// <summary>
/// The chat beside a match, from the rules to the results. It shows what <see cref="ChatClient.StreamChat"/> holds, so that nothing is lost
/// between two scenes. Each scene has one above its screens, and <see cref="ChatButton"/> opens it.
/// </summary>
public sealed partial class ChatView : Component
{
    const float SecondsOfSpamLock = 3;
    static ChatView? instance;
    ChatPermission? permission;
    ChatPlace place;
    bool isUnderFire;
    bool isMinimized;
    bool isReportSent;

    /// <summary>The field loses the keyboard when it is locked, and gets it back with the words.</summary>
    bool wantsKeyboard;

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

    /// <summary>Shots fall on what the chat covers when it is whole, so that it shrinks to its line and grows again after them.</summary>
    public bool IsUnderFire
    {
        get => isUnderFire;
        set
        {
            if (isUnderFire == value)
                return;
            isUnderFire = value;
            if (value)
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

    // Waits for the chat: challenges. In a match against the computer a challenge stands between the words, and so does its end.
    public static void OnReceivedForwardedChallengeInvitation(ChatMessage invitation) { }
    public static void OnReceivedForwardedChallengeAcceptionDecline(ChatMessage decline) { }

    /// <summary>Takes the keys that the screens beneath would take otherwise; false while it does not show.</summary>
    internal static bool TakeKeys()
    {
        if (!IsVisible)
            return false;
        if (Host.Current.Keys.Take(Key.Escape))
            Hide();
        else if (Host.Current.Keys.Take(Key.Enter))
            instance!.TakeKeyboard();
        return true;
    }

    public void PopIn()
    {
        if (!IsOffered || sheet.Active)
            return;
        sheet.Active = true;
        isMinimized = isUnderFire;
        permission = null;
        wantsKeyboard = true;
        ShowTalk();
        Follow();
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
    }

    protected override void Destroyed()
    {
        ChatClient.HistoryGrew -= Add;
        RadioSilenceManager.Lifted -= ShowOpponent;
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    protected override void Frame()
    {
        if (!sheet.Active)
            return;
        if (IsOffered)
            Follow();
        else
            PopOut();
    }

    /// <summary>Both players may change their minds at any time, and the screen beneath may be another one.</summary>
    void Follow()
    {
        if (FindPlace?.Invoke() is var wanted && (wanted ?? ChatPlace.Beside(Owner.Element!.Size)) is var found && found != place)
        {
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

    void Send()
    {
        if (field.Text.Trim() is not { Length: > 0 } text)
            return;
        field.Text = ChatClient.Instance!.Draft = "";
        ChatClient.SendChatMessageToOpponent(ChatClient.UsesWordFilter ? ChatGuard.Mask(text) : text);
        UserEvents.Tracker.Instance.OnChatMessageSent(ChatMessageType.TextMessage);
        TakeKeyboard();
    }

    /// <summary>Goes on where the player has stopped typing.</summary>
    void TakeKeyboard()
    {
        field.Focus();
        field.Text = ChatClient.Instance!.Draft;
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
