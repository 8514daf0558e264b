namespace Quarvel.Corvane.Networking;

/// <summary>
/// The one way into a match with a friend, wherever the two have agreed on it: one opens a room, the other one hears its name and follows. Both
/// choose the rules in the menu, so whoever is in a match goes there first; what he plays against the computer waits for him.
/// </summary>
public static class FriendMatch
{
    /// <summary>Seconds until a friend who was told of the room has come.</summary>
    const float LongestWait = 20;

    /// <summary>Seconds for a room to open, a little more than the line takes to give up.</summary>
    const float LongestOpening = 35;

    /// <summary>Seconds for the way into a room that stands.</summary>
    const float LongestJoin = 10;
    const GameType Type = GameType.MultiPlayerPlayWithFriends;

    static Action? whenInMenu;

    /// <summary>
    /// Opens a room and waits there. Without a friend's id anybody who knows its name may come.
    /// </summary>
    /// <param name="onOpened">Now the friend can be told of the room.</param>
    /// <param name="onInVain">It ends without him, whatever the reason, so that he need not wait either.</param>
    public static void Host(
        string? friendId, string roomName, Action? onOpened = null, Action? onInVain = null, float patience = LongestWait) => Begin(
        friendId, static () => GameSetup.CreateDefaultPlayWithFriendsSetup(), onInVain, () =>
        {
            RoomServiceManager.SetErrorCallback(static code => GiveUp(() => ErrorWindow.ShowWindow(Texts.Of("Windows/Error {code}", ("code", code)))));
            ProgressIndicatorWindow.ShowWindow(Texts.Of("Windows/Waiting for your friend ..."), null, Networker.CallOff);
            ProgressIndicatorWindow.SetCountDownTimer(
                LongestOpening, static () => GiveUp(static () => ErrorWindow.ShowWindow(Texts.Of("System/No server answers."))), silent: true);
            CorvaneNetworkManager.CreateCustomGame(roomName, Type, () =>
            {
                ProgressIndicatorWindow.SetCountDownTimer(
                    patience, static () => GiveUp(static () => ErrorWindow.ShowWindow(Texts.Of("Windows/Your friend has not come."))), silent: true);
                onOpened?.Invoke();
            });
        });

    /// <summary>
    /// Follows a friend into his room. Who does not get in is told, and keeps his own rules. What the friend has chosen may not be known yet.
    /// </summary>
    public static void Join(
        string? friendId, string? friendName, string roomName, RuleType? ruleType = null, FleetSetupType? fleet = null,
        Action? onInVain = null) => Begin(
        friendId, () => GameSetup.CreateDefaultPlayWithFriendsSetup(Type, ruleType, fleet), onInVain, () =>
        {
            RoomServiceManager.SetErrorCallback(static _ => GiveUpJoin());
            ProgressIndicatorWindow.ShowWindow(
                friendName is null ? Texts.Of("Windows/... connecting") : Texts.Of("Windows/Connecting to {name} ...", ("name", friendName)),
                null, Networker.CallOff);
            ProgressIndicatorWindow.SetCountDownTimer(LongestJoin, GiveUpJoin, silent: true);
            CorvaneNetworkManager.ConnectToCustomGame(roomName, Type);
        });

    /// <summary>Who was in a match can begin now.</summary>
    public static void OnEnterStartScene()
    {
        var begin = whenInMenu;
        whenInMenu = null;
        begin?.Invoke();
    }

    static void Begin(string? friendId, Action prepare, Action? onInVain, Action enter)
    {
        if (!OnlineAccess.IsOpen())
        {
            onInVain?.Invoke();
            return;
        }
        if (GameSetup.CanAgreeOnRules)
        {
            Enter();
            return;
        }
        whenInMenu = Enter;
        if (MatchInterface.Existing is not null)
            CorvaneNetworkManager.Kill(GameSetup.LoadStartScene);

        void Enter()
        {
            Networker.CallOff();
            prepare();
            CorvaneNetworkManager.SetNetworker(NetworkerType.Online);
            if (friendId is not null)
                CorvaneNetworkManager.SetOpponentId(friendId);
            if (onInVain is not null && CorvaneNetworkManager.Networker is { } transport)
                transport.Owner.Add(new FriendWait(transport, onInVain));
            enter();
        }
    }

    static void GiveUpJoin() => GiveUp(static () => ErrorWindow.ShowWindow(Texts.Of("Windows/The game no longer exists!")));

    static void GiveUp(Action tell)
    {
        ProgressIndicatorWindow.Close(instantly: true);
        Networker.CallOff();
        tell();
    }
}
