namespace Quarvel.Corvane.Networking;

/// <summary>A match over the local network, and what its players see while it is opened, found and lost.</summary>
public sealed class WifiNetworker() : DirectNetworker(LowestValidVersion, LowestValidVersionDesc)
{
    const int LowestValidVersion = 21948;
    const string LowestValidVersionDesc = "2.1.948";

    static readonly Dictionary<string, MatchMessage> messages = new()
    {
        ["SEND_PLAYERDATA"] = MatchMessage.PlayerData,
        ["RULES_CHANGED"] = MatchMessage.Rules,
        ["UPDATE_GAMERULES"] = MatchMessage.UpdateGameRules,
        ["SEND_GAMESETUP"] = MatchMessage.GameSetupData,
        ["SEND_FLEETSETUP"] = MatchMessage.FleetSetup,
        ["SEND_LOOT"] = MatchMessage.Loot,
        ["SEND_SHOT"] = MatchMessage.Shot,
        ["SEND_SHOTS"] = MatchMessage.Shots,
        ["SEND_DISCOREASON"] = MatchMessage.DisconnectReason,
        ["SEND_REMATCHREQUEST"] = MatchMessage.RematchRequest,
        ["SEND_CHATMESSAGE"] = MatchMessage.ChatMessage,
    };

    const string Reason = "reason";
    readonly LanNetworkManager manager = new();
    string? nameWithoutAccount;

    public override NetworkerType NetworkerType => NetworkerType.Wifi;
    public override bool IsHost => manager.IsHost;
    public override bool IsHeard => manager.IsHeard;
    public override bool MayBeHeard => manager.IsAsking;
    public override string LocalId =>
        Profile.UniqueId is { Length: > 0 } id ? id : nameWithoutAccount ??= "wifi_" + Host.Current.Chance.Range(1, int.MaxValue);

    public override void StartServer()
    {
        var profile = Profile.Instance;
        var isOpen = manager.StartGameHost(new Record
        {
            ["rt"] = (long)profile.CurrentRuleType, ["fst"] = (long)profile.CurrentFleetSetupType, ["n"] = Profile.DisplayName, ["v"] = Constants.AppVersion,
            ["id"] = LocalId,
        });
        if (!isOpen)
        {
            ErrorWindow.ShowWindow(Texts.Of("Windows/No game can be opened here."), CallOff);
            return;
        }
        ShowWait("Windows/... waiting for opponent!");
    }

    public override void SearchGames() => manager.SearchGameHosts();

    public override void ConnectToServer(DiscoveredServer server)
    {
        if (ShowInvalidVersionWindowAndDisconnect(server.HostVersion, LowestValidVersion, LowestValidVersionDesc, CallOff))
            return;
        WindowManager.KillAllWindows();
        ShowWait("Windows/... connecting");
        manager.ConnectToHost(server);
    }

    public override void Disconnect(Action? callback)
    {
        manager.Stop();
        callback?.Invoke();
    }

    protected override void Created()
    {
        Owner.Add(manager);
        manager.Connected += OnConnectionEstablished;
        manager.Lost += OnOpponentDisconnectedFromNetwork;
        manager.Received += (type, content) =>
        {
            if (messages.TryGetValue(type, out var message))
                Receive(message, message == MatchMessage.DisconnectReason ? (content as Record)?.GetValueOrDefault(Reason) : content);
        };
    }

    protected override void Send(MatchMessage message, object? content) => manager.SendMessage(
        messages.First(pair => pair.Value == message).Key,
        message == MatchMessage.DisconnectReason ? new Record { [Reason] = content } : content,
        isAwaited: message != MatchMessage.ChatMessage); // the match ends the same without it
}
