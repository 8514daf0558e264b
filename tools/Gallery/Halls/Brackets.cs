/*
 * Builds made-up tournaments of four or eight players and opens the lobby view on them. A screen
 * gives Show the states of the first round and perhaps of later ones; Make seats the captains and
 * plays each round from the winners of the one before. The result is put into
 * EliminationMatchData.Current before Open makes the view. GameDrawn and BracketUnread call Make
 * themselves, because one needs another window and the other another flag.
 */
using static Brinewake.Wire.MatchGameState;

namespace Brinewake.Gallery.Halls;

/// <summary>A tournament's bracket in each state, and how its games end.</summary>
public sealed class Brackets : EmptyHall
{
    const string Own = "guest";
    /// <summary>
    /// Own comes first, so that the slice from 1 in Make leaves him out and he can be put into any
    /// place. Eight names are just enough for the larger bracket.
    /// </summary>
    static readonly string[] captains = [Own, "Old Salt", "Щука", "Marisol", "Kapitän Nemo", "Tern", "<b>Sir</b> Reginald of the Seven Seas", "Bosun Pip"];


    /// <summary>
    /// Dealt out by place, modulo 3, so places 2 and 5 are offline. In BracketAbsent the player
    /// sits at 3 and meets place 2, which is why his opponent is away.
    /// </summary>
    static readonly UserOnlineStatus[] states =
        [UserOnlineStatus.EliminationMatchInLobby, UserOnlineStatus.EliminationMatchReadyToPlay, UserOnlineStatus.Offline];

    /// <summary>The end of each tournament is told once.</summary>
    static int made;

    /// <summary>
    /// Not an iterator itself: the id is set as soon as Enter is called, before the base loads the
    /// scene. Make seats the same id, so one of the participants is the player.
    /// </summary>
    internal override IEnumerator<Wait> Enter()
    {
        BAASManager.RegisteredBAASId = Own;
        _ = GlobalChatManager.Instance;
        Conversations.Forget();
        return base.Enter();
    }

    /// <summary>The player's game is ready, and his opponent is there.</summary>
    public void BracketReady() => Show(8, [ResultPlayer1Won, ResultPlayer2Won, Matching, Matching], own: 5);

    /// <summary>Strangers need not wait for an opponent who does not come.</summary>
    public IEnumerator<Wait> BracketAbsent()
    {
        const int patience = 1;
        EliminationMatchSettings.OnProcessConstants(
            new() { ["EliminationMatchSettings"] = new Record { ["PlayerInactivitySeconds"] = (long)patience } });
        Show(8, [ResultPlayer1Won, Matching, Matching, Matching], own: 3, isPublic: true);
        yield return Wait.Seconds(2 * patience);
    }

    /// <summary>He has won, and another game decides whom he meets.</summary>
    public void BracketWaiting() => Show(8, [ResultPlayer1Won, Playing, ResultPlayer2WonPlayer1Surrendered, Matching], own: 0);

    /// <summary>He is out, and the others go on.</summary>
    public void BracketLost() => Show(
        8, [ResultPlayer1Won, ResultPlayer2Won, ResultPlayer1WonPlayer2Kicked, ResultPlayer1Won], own: 1, [Matching, Playing]);

    public void BracketFinal() => Show(
        8, [ResultPlayer1Won, ResultPlayer2Won, ResultPlayer1Won, ResultPlayer1Won], own: 0, [ResultPlayer1Won, ResultPlayer2Won], [Matching]);

    /// <summary>He has lost his line in the final, and his opponent fights on.</summary>
    public void BracketInterrupted()
    {
        // The bracket is opened first, so that the new status arrives as a change during the final
        // and not as the state in which it began.
        BracketFinal();
        GlobalChatManager.RaiseEventFriendOnlineStatusChanged(
            EliminationMatchData.Current!.GetCurrentlyActiveMatchGameStateData()!.OpponentOf(Own), UserOnlineStatus.EliminationMatchPlaying);
    }

    public void BracketTalk()
    {
        BracketReady();
        Lobby.Talk(Conversations.Of(EliminationMatchData.Current!.GetChatChannelId()));
        Wall.GetInTree<EliminationMatchGameLobbyView>()!.OnButtonToggleChatView();
    }

    public void BracketOfFour() => Show(4, [Matching, Playing], own: 1);

    /// <summary>As it stands once its end has been told.</summary>
    public void BracketWon()
    {
        Show(4, [ResultPlayer1Won, ResultPlayer2Won], own: 0, [ResultPlayer1Won]);
        WindowManager.KillAllWindows();
    }

    public IEnumerator<Wait> FinalWon()
    {
        Show(
            8, [ResultPlayer1Won, ResultPlayer2Won, ResultPlayer1Won, ResultPlayer1Won], own: 0, [ResultPlayer1Won, ResultPlayer2Won],
            [ResultPlayer1Won]);
        yield return Wait.Seconds(6);
    }

    /// <summary>Whoever only watches reads who has won.</summary>
    public IEnumerator<Wait> FinalWatched()
    {
        Show(4, [ResultPlayer1Won, ResultPlayer2Won], own: 1, [ResultPlayer1Won]);
        yield return Wait.Seconds(6);
    }

    public IEnumerator<Wait> GameDrawn()
    {
        // No lobby view is opened. The window gets a drawn game of its own between the two names
        // of the first pair, while that pair's game in the bracket stays at Matching.
        var match = Make(4, [Matching, Matching], own: 0);
        EliminationMatchData.Current = match;
        EliminationMatchResultWindow.ShowWindow(new(Own, captains[1]) { GameState = ResultDraw }, animate: true, WindowPriority.None);
        yield return Wait.Seconds(4);
    }

    public void BracketKicked() => Show(8, [ResultPlayer2WonPlayer1Kicked, Matching, Matching, Playing], own: 0);

    public void BracketUnread()
    {
        EliminationMatchData.Current = Make(8, [Matching, Matching, Matching, Matching], own: 0);
        // Show would set this to true, so the steps are done here by hand, with the flag down
        // before the view opens.
        EliminationMatchGameLobbyView.MatchDataUpdated = false;
        Open();
    }

    /// <summary>
    /// Each array needs a state for every game of its round: four, two and one with eight players,
    /// two and one with four. For a round left out, Play chooses the states.
    /// </summary>
    static void Show(int size, MatchGameState[] first, int own, MatchGameState[]? second = null, MatchGameState[]? last = null, bool isPublic = false)
    {
        EliminationMatchData.Current = Make(size, first, own, second, last);
        EliminationMatchData.Current.IsPublicMatch = isPublic;
        EliminationMatchGameLobbyView.MatchDataUpdated = true;
        Open();
    }

    static void Open() => Kit.Column(Kit.Screen(Wall, "ELIMINATION MATCH", static () => { }), "View").Sized(share: 1)
        .Add(new EliminationMatchGameLobbyView()).Init(static () => { });

    /// <summary>As the server tells it, with the player in this place of the first round.</summary>
    static EliminationMatchData Make(int size, MatchGameState[] first, int own, MatchGameState[]? second = null, MatchGameState[]? last = null)
    {
        var names = captains[1..size].ToList();
        names.Insert(own, Own);
        // A new id each time makes a bracket that is visited again another tournament, whose end
        // can be told anew.
        var match = new EliminationMatchData { MaxParticipants = size, MatchId = $"{++made}" };
        GlobalChatManager.Instance.Connect(null);
        foreach (var (index, name) in names.Index())
        {
            GlobalChatManager.Instance.SetFriendOnlineStatus(name, states[index % states.Length]);
            match.AddParticipant(new HumanPlayerData
            {
                Id = name, Name = name == Own ? "Guest" : name, Avatar = new Avatar(AvatarType.PortraitPerson_1 + (index * 7)),
                CountryFlag = new[] { "NO", "DE", "FR", "ES" }[index % 4], ExperiencePoints = 900L * index * index,
                OnlineStatus = states[index % states.Length],
            });
        }
        match.Round1 = Play(names, first);
        match.Round2 = Play(Winners(match.Round1), second);
        // Four players leave a single winner after the second round, and Play would find no second
        // name to pair with him.
        if (size == 8)
            match.Round3 = Play(Winners(match.Round2), last);
        if (match.GetFinalMatchGameStateData() is { WinnerId: not null } final)
            final.IsFinalGame = true;
        return match;
    }

    /// <summary>
    /// A game without a winner gives an empty name. It keeps the place, so that the other winners
    /// still meet in the right pairs.
    /// </summary>
    static List<string> Winners(OrderedDictionary<string, MatchGameStateData> round) => [.. round.Values.Select(static game => game.WinnerId ?? "")];

    /// <summary>
    /// Neighbours in the list meet, and the games are numbered from 1. Where no states are given, a
    /// game with an empty name waits for players and any other is Matching. In BracketWaiting the
    /// neighbouring game is still being played, so the player's second game pairs him with an empty
    /// name and waits.
    /// </summary>
    static OrderedDictionary<string, MatchGameStateData> Play(List<string> players, MatchGameState[]? states) => new(
        players.Chunk(2).Select((pair, index) => KeyValuePair.Create(EliminationMatchRoundAndGame.NameOfGame(index + 1),
            new MatchGameStateData(pair[0], pair[1]) { GameState = states?[index] ?? (pair.Contains("") ? WaitingForPlayers : Matching) })));
}
