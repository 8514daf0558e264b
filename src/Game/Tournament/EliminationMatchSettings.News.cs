namespace Quarvel.Corvane;

/// <summary>What happens in the tournament while the player is anywhere: the server's word keeps the device's record new, whatever shows.</summary>
public static partial class EliminationMatchSettings
{
    const string DeletionKey = "DELETE_LOCAL_ELIMINATIONMATCHDATA";

    /// <summary>Seconds until a read that has failed is tried again.</summary>
    const double SecondsUntilNextTry = 5;

    /// <summary>Of which game the player has been told that it is ready.</summary>
    static (string? Match, int Round, int Game) toldGame;
    static bool isReading;

    /// <summary>A tournament has changed: its id, and its owner's. The current one is as the server tells it by then.</summary>
    public static event Action<string?, string?>? OnUpdatedMatchStateInfo;

    /// <summary>The player wants to see his bracket. The menu and results listen.</summary>
    public static event Action? BracketWanted;

    /// <summary>After each login, and when the line is back: the player may have missed something.</summary>
    public static void Watch() => BackendRTTManager.OnConnected += static () =>
    {
        if (IsEnabled)
            BAASManager.Instance.Run(FindOpenMatch());
    };

    /// <summary>Whoever changes his account waits for its data, which would take the place of an answer from before them.</summary>
    static IEnumerator<Wait> FindOpenMatch()
    {
        if (KeptData.IsOfAnother(BAASManager.Instance.Account.BaasId))
            yield return Wait.Until(static () => !KeptData.IsOfAnother(BAASManager.Instance.Account.BaasId));
        BAASManager.Instance.SubscribeToEliminationMatchChannels([], EliminationMatchData.PreviousMatchId, static told =>
        {
            OnProcessOpenMatchResponse(told.OpenMatch);
            Refresh();
        }, static error => Fail("Whether a tournament is open is not known", error, Refresh));
    }

    /// <summary>The next account has games of its own.</summary>
    public static void Forget() => (toldGame, isReading, ShowCurrentGameOnStartScene) = (default, false, false);

    /// <summary>The server's word that the tournament on this device is over.</summary>
    public static void OnProcessAttributes(Record attributes)
    {
        if (!attributes.ContainsKey(DeletionKey))
            return;
        EliminationMatchData.DeleteCurrent();
        BAASManager.Instance.RemoveAttributes([DeletionKey], static () => Constants.LogDebug($"Deleted Attribute {DeletionKey}"), static error =>
            Fail($"The attribute {DeletionKey} stays", error, static () => { }));
    }

    /// <summary>The player has left this tournament on another of his devices, and it has counted there.</summary>
    public static void OnLeftElsewhere(string? matchId)
    {
        EliminationMatchData.PreviousMatchId = matchId;
        if (matchId is not null && EliminationMatchData.Current?.MatchId == matchId)
            ForgetCurrent();
    }

    /// <summary>The player takes part no longer, and whatever shows the tournament hears it.</summary>
    internal static void ForgetCurrent()
    {
        var left = EliminationMatchData.Current?.MatchId;
        EliminationMatchData.DeleteCurrent();
        OnUpdatedMatchStateInfo?.Invoke(left, null);
    }

    /// <summary>The tournament in which the server knows a game for this player. He may have left it while the answer was on its way.</summary>
    public static void OnProcessOpenMatchResponse(SubscribeToEliminationMatchChannels.OpenTournament? open)
    {
        if (open is not null && open.MatchId != EliminationMatchData.PreviousMatchId)
            Begin(open.MatchId, open.OwnerId);
    }

    /// <summary>What the report of any match has brought. The answer may be late, and then it is about another tournament.</summary>
    public static void OnProcessFinishedGameResponse(Record response)
    {
        if (response.GetValueOrDefault("match") is not Record match)
            return;
        var told = new EliminationMatchData(match);
        Take(told);
        if (response.ContainsKey("matchEnded"))
            Tracker.Instance.OnEliminationMatchFinished(told);
    }

    /// <summary>Somebody says that a tournament has changed. Only what the server then hands out counts.</summary>
    public static void RaiseEvent_UpdatedMatchStateInfo(string? matchId, string? ownerId)
    {
        if (!string.IsNullOrEmpty(matchId) && matchId != EliminationMatchData.PreviousMatchId)
            ReadEliminationMatch(ownerId, matchId, static (_, _, _) => { }, isGone =>
            {
                if (!isGone)
                    RefreshLater();
            });
    }

    /// <summary>Reads the current tournament anew, until the server has answered.</summary>
    public static void Refresh()
    {
        if (isReading || EliminationMatchData.Current is not { MatchId: { Length: > 0 } id } match || !BAASManager.IsAvailable)
            return;
        isReading = true;
        ReadEliminationMatch(match.MatchOwnerId, id, static (_, _, _) => isReading = false, static isGone =>
        {
            isReading = false;
            if (!isGone)
                RefreshLater();
        });
    }

    /// <summary>
    /// Leads to the bracket: at once from the menu, from results, and from a match against the computer, which waits; otherwise after the match.
    /// </summary>
    public static void ShowBracket()
    {
        ShowCurrentGameOnStartScene = true;
        if (BracketWanted is not null)
            BracketWanted();
        else if (GameSetup.IsAvailable && GameSetup.Instance.GameType == GameType.SinglePlayer)
            GameSetup.LoadStartScene();
    }

    static void RefreshLater() => BAASManager.Existing?.After(SecondsUntilNextTry, Refresh);

    /// <summary>The player is in this tournament now. Only the server knows the rest of it.</summary>
    internal static void Begin(string matchId, string? ownerId)
    {
        if (EliminationMatchData.Current?.MatchId == matchId)
            return;
        EliminationMatchData.Current = new EliminationMatchData { MatchId = matchId, OverrideOwnerId = ownerId };
        EliminationMatchData.SaveCurrent();
        Refresh();
    }

    /// <summary>The newer one of what the server has told and what this device knows.</summary>
    static EliminationMatchData Keep(EliminationMatchData told)
    {
        Take(told);
        return EliminationMatchData.Current is { } current && current.MatchId == told.MatchId ? current : told;
    }

    /// <summary>Another tournament takes the place of the current one only while the player has a game there: he is never in two.</summary>
    static void Take(EliminationMatchData told)
    {
        var known = EliminationMatchData.Current;
        var isSame = known?.MatchId == told.MatchId;
        if (isSame ? known!.Version > told.Version : told.MatchId == EliminationMatchData.PreviousMatchId || !told.IsStillIn)
            return;
        EliminationMatchData.Current = told;
        EliminationMatchData.SaveCurrent();
        if (HasStoredMatchmakingId)
        {
            StoredMatchmakingId = null; // he waits no longer
            // Whoever has asked again in vain meanwhile has been told of it already.
            if (told.IsPublicMatch && !(isSame && known!.Round1 is not null))
                Tracker.Instance.OnEliminationMatchStarted(told);
        }
        EndVainWait();
        EndVainMatch();
        TellOfNextGame();
        if (!isSame || known!.Version < told.Version)
            OnUpdatedMatchStateInfo?.Invoke(told.MatchId, told.MatchOwnerId);
    }

    /// <summary>
    /// Wherever the player is: in a public tournament he is soon sent away when he does not come. Who can go on with this very game knows it.
    /// </summary>
    internal static void TellOfNextGame()
    {
        if (EliminationMatchData.Current is not { MatchId: { } id } match || match.GetCurrentlyActiveRoundAndGame() is not { Data: { } game } place
            || game.HasMissingParticipant() || toldGame == (id, place.Round, place.Game)
            || SavedRoomData.Current?.RoomName == new TournamentRoom(id, place.Round, place.Game).Name)
            return;
        toldGame = (id, place.Round, place.Game);
        Call(
            place.Round == 1 ? "Windows/Your tournament has begun: {name} is your first opponent."
                : "Windows/Your tournament goes on: {name} is your next opponent.",
            match.GetParticipant(game.OpponentOf(Profile.UniqueId ?? ""))?.Name);
    }

    /// <summary>Reaches the player wherever he is, also before another window. A click leads him to his bracket.</summary>
    internal static void Call(string term, string? name)
    {
        Notices.Show(Texts.Of(term, ("name", name)), Icon.Trophy, tapped: ShowBracket);
        PushNotifications.Call(Texts.Of(term, ("name", new RichText(name ?? ""))), ShowBracket);
    }
}
