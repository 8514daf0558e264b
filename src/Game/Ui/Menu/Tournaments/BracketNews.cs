namespace Quarvel.Corvane.Interface;

/// <summary>What a tournament means to the player at this moment, in a sentence.</summary>
static class BracketNews
{
    /// <summary>An opponent who waits in vain soon tries again.</summary>
    static readonly TimeSpan pauseOfWarnings = TimeSpan.FromMinutes(1);
    static TimeSpan warnedUntil;

    /// <summary>Who lets his opponent wait for too long loses. He may not see his bracket then, but still read how his last game has ended.</summary>
    public static void Watch() => GlobalChatManager.OnFriendOnlineStatusChanged += Warn;

    public static string Describe(EliminationMatchData tournament)
    {
        if (tournament.GetFinalMatchGameStateData() is { IsFinalGame: true, WinnerId: { } winner })
            return winner == Profile.UniqueId ? Texts.Of("Bracket/You have won the tournament!") : About("Bracket/{name} has won the tournament.", winner);
        if (Profile.UniqueId is not { } own || !tournament.AllRounds.Any())
            return "";
        if (tournament.AllRounds.Any(round => round.Values.Any(played => played.HasPlayerGivenUp(own))))
            return Texts.Of("Bracket/You did not play your game to its end.");
        if (tournament.GetCurrentlyActiveMatchGameStateData() is { } game)
            return game.HasMissingParticipant() ? Texts.Of("Bracket/Your opponent is not known yet.") : DescribeOpponent(game.OpponentOf(own));
        if (FindAwaited(own) is { } awaited)
            return awaited.HasMissingParticipant()
                ? Texts.Of("Bracket/You are in the next round. Your opponent is not known yet.")
                : Texts.Of("Bracket/You will meet the winner of {name} and {other}.",
                    ("name", NameOf(awaited.Player1Id)), ("other", NameOf(awaited.Player2Id)));
        var left = tournament.GetAllParticipantsIds().Count(id => !HasLost(id));
        return Texts.Of("Bracket/You are out. {count} players are still in.", ("count", left));

        string DescribeOpponent(string opponent) => tournament.GetParticipant(opponent)?.OnlineStatus switch
        {
            UserOnlineStatus.EliminationMatchReadyToPlay => About("Bracket/{name} waits for you. Play!", opponent),
            // Until the winner has told it. Where he could not, he waits for the player, and they play again.
            _ when EliminationMatchSettings.SurrenderedGame is { } game && EliminationMatchSettings.FindGame(game).Data?.IsActive() == true =>
                Texts.Of("Bracket/You did not play your game to its end."),
            UserOnlineStatus.EliminationMatchInLobby => About("Bracket/{name} is here. Your game can begin.", opponent),
            // Nobody is in another game, so it is this one that the player has lost.
            UserOnlineStatus.EliminationMatchPlaying => About("Bracket/Your game against {name} goes on without you.", opponent),
            UserOnlineStatus.Offline when !GlobalChatManager.Instance.KnowsOnlineStatus(opponent) => About("Bracket/Your opponent is {name}.", opponent),
            _ => About("Bracket/Your opponent is {name}, who is away just now.", opponent),
        };

        string About(string term, string player) => Texts.Of(term, ("name", NameOf(player)));

        RichText NameOf(string player) => RichText.Marked(tournament.GetParticipant(player)?.Name);

        bool HasLost(string player) => tournament.AllRounds.Any(round => round.Values.Any(
            played => played.ContainsPlayer(player) && played.WinnerId is { } better && better != player));

        // The other game of the same pair decides whom the player meets next.
        MatchGameStateData? FindAwaited(string player)
        {
            if (HasLost(player))
                return null;
            for (var round = 3; round >= 1; round--)
            {
                for (var number = 1; number <= 4; number++)
                {
                    if (tournament.GetMatchGameStateData(round, number)?.WinnerId == player)
                        return tournament.GetMatchGameStateData(round, number % 2 == 1 ? number + 1 : number - 1) ?? new();
                }
            }
            return null;
        }
    }

    static void Warn(string player, UserOnlineStatus status)
    {
        if (status != UserOnlineStatus.EliminationMatchReadyToPlay || EliminationMatchData.Current is not { } match
            || match.GetCurrentlyActiveMatchGameStateData()?.OpponentOf(Profile.UniqueId ?? "") != player || Host.Current.Clock.Time < warnedUntil)
            return;
        var isInGame = GameSetup.IsAvailable && GameSetup.Instance.GameType.IsKnockout; // or on his way into it
        var isPlaying = isInGame && DeviceMatch.Current is not { IsGameOver: true };
        var isThere = isInGame || EliminationMatchLobbyPanel.Open is not null;
        var seesBracket = EliminationMatchLobbyPanel.Open is not null
            && EliminationMatchLobbyPanel.CurrentPanelViewType == EliminationMatchLobbyPanelViewType.GameLobbyView
            && WindowManager.CurrentWindow is null or ProgressIndicatorWindow && Host.Current.Platform.IsWatched;
        if (isPlaying || seesBracket || !(isThere || match.IsPublicMatch)) // a friend who is elsewhere does not lose
            return;
        warnedUntil = Host.Current.Clock.Time + pauseOfWarnings;
        EliminationMatchSettings.Call("Bracket/{name} waits for you. Play!", match.GetParticipant(player)?.Name);
    }
}
