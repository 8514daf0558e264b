namespace Quarvel.Corvane.Interface;

/// <summary>
/// A row about one person: <c>var entry = row.Add(new PlayerEntry()); entry.Init(friend);</c>. Of a long list only the rows in view exist, so
/// what must outlast them, such as the chosen ones or a challenge, belongs to the list, which tells it each new row.
/// </summary>
public class PlayerEntry : Component
{
    public const float Height = 54;
    PlayerFace face = null!;
    Label textPlayerName = null!;
    FlagDisplay imageFlag = null!;
    RankDisplay rankDisplay = null!;
    UserOnlineStateDisplay userOnlineStateDisplay = null!;
    Action<PlayerEntry>? onButtonCallback;

    public HumanPlayerData? PlayerData { get; private set; }

    /// <summary>Stands in place of what he is doing.</summary>
    public ChallengeMark Challenge
    {
        get;
        set
        {
            field = value;
            ShowState();
        }
    }

    /// <summary>In a tournament one sees who is ready, and who plays there already.</summary>
    protected virtual bool ShowEliminationMatchDetailsOnUserOnlineStateDisplay => false;
    protected virtual float FaceSize => 40;

    public virtual void Init(HumanPlayerData playerData)
    {
        PlayerData = playerData;
        face.Init(playerData);
        textPlayerName.Text = playerData.Name ?? "";
        imageFlag.Init(playerData.CountryFlag);
        rankDisplay.SetRank(playerData.GetRank());
        ShowState();
    }

    public virtual void SelectEntry() { }
    public virtual void DeselectEntry() { }

    public void SetOnlineStatus(UserOnlineStatus onlineStatus)
    {
        PlayerData?.OnlineStatus = onlineStatus;
        ShowState();
    }

    public void SetButtonCallback(Action<PlayerEntry> callback) => onButtonCallback = callback;
    public void OnButton() => onButtonCallback?.Invoke(this);

    protected override void Created()
    {
        Kit.DressEntry(Owner);
        Owner.Get<Row>()!.Padding = new(7, 4, Look.Gap, 4);
        face = PlayerFace.Make(Owner, FaceSize);
        var texts = Kit.Column(Owner, "Texts", 0).Sized(0, share: 1);
        textPlayerName = Kit.Typed(texts);
        textPlayerName.Style = Look.Subtitle with { Size = 20, LineHeight = 1.1f };
        userOnlineStateDisplay = UserOnlineStateDisplay.Make(texts);
        rankDisplay = RankDisplay.Make(Owner, 26);
        imageFlag = FlagDisplay.Make(Owner, 27);
        var button = Owner.Add(new Button());
        button.Clicked += OnButton;
        GlobalChatManager.OnFriendOnlineStatusChanged += OnFriendOnlineStatusChanged;
    }

    protected override void Destroyed() => GlobalChatManager.OnFriendOnlineStatusChanged -= OnFriendOnlineStatusChanged;

    void OnFriendOnlineStatusChanged(string userId, UserOnlineStatus status)
    {
        if (PlayerData?.Id == userId)
            SetOnlineStatus(status);
    }

    /// <summary>Says in a few words what matters of him now.</summary>
    protected virtual void ShowState(UserOnlineStateDisplay display)
    {
        if (Challenge == ChallengeMark.None)
            display.Init(PlayerData!.OnlineStatus, ShowEliminationMatchDetailsOnUserOnlineStateDisplay, PlayerData.LastOnline);
        else if (Challenge == ChallengeMark.Sent)
            display.Tell(Texts.Of("System/state_challenged"), Look.Foam);
        else
            display.Tell(Texts.Of("System/state_refused"), Look.Warning);
    }

    /// <summary>For an entry whose place is empty again.</summary>
    protected void Forget() => PlayerData = null;

    protected void ShowState()
    {
        if (PlayerData is not null)
            ShowState(userOnlineStateDisplay);
    }
}
