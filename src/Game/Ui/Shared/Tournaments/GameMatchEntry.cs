using System.Numerics;
using static Brinewake.Wire.MatchGameState;

namespace Quarvel.Corvane.Interface;

/// <summary>One game in the bracket: its two players, what has become of them, and the player's own way into it.</summary>
public sealed class GameMatchEntry : Component
{
    /// <summary>Between the two players.</summary>
    public const float Between = 2;

    /// <summary>What a bracket leaves free between two games for the button of those that are <see cref="IsHigh"/>.</summary>
    public const float StartRoom = Look.ButtonHeight + (2 * StartGap);
    const float TrophySize = 48;
    const float StartMargin = 10;
    const float StartWidth = 108;
    const float MoveSeconds = 1;
    const float StartGap = 8;
    PlayerGameMatchEntry player1 = null!;
    PlayerGameMatchEntry player2 = null!;
    PlayerInactivityHandler player1InactivityHandler = null!;
    PlayerInactivityHandler player2InactivityHandler = null!;
    PlayerGameMatchEntry? finalWinnerEntry;
    Picture? trophy;
    SceneObject highlightMatch = null!;
    NormalButton buttonStartMatch = null!;
    bool startInProgress;

    public required int RoundNumber { get; init; }
    public required int GameNumber { get; init; }

    /// <summary>For a bracket that is shown smaller than it is.</summary>
    public bool IsLarge { get; init; }

    /// <summary>For a high window. The button has no room beside the names, so it stands between the games.</summary>
    public bool IsHigh { get; init; }

    /// <summary>Whether the place of the tournament's winner stands above this game.</summary>
    public bool IsLast { get; init; }

    public MatchGameStateData? MatchGameStateData { get; private set; }

    /// <summary>Brings the winner's place into view where the tournament is decided.</summary>
    public SceneObject Focus => finalWinnerEntry?.Owner ?? Owner;

    /// <param name="delay1">Seconds until the first player's mark appears.</param>
    public void Init(MatchGameStateData? game, EliminationMatchData tournament, bool animate, float delay1, float delay2)
    {
        highlightMatch.Active = buttonStartMatch.Owner.Active = false;
        FreeStart();
        MatchGameStateData = game;
        player1.Init(tournament.GetParticipant(game?.Player1Id));
        player2.Init(tournament.GetParticipant(game?.Player2Id));
        finalWinnerEntry?.Init(null);
        trophy?.Tint = Look.Gold.WithAlpha(0.5f);
        var isAwaited = tournament.IsPublicMatch && tournament.IsActiveInMatch() && game?.IsActive() == true && !game.HasMissingParticipant();
        var name = isAwaited ? FormattableString.Invariant($"{tournament.MatchId} {RoundNumber} {GameNumber}") : null;
        Watch(player1InactivityHandler, player1, name);
        Watch(player2InactivityHandler, player2, name);
        highlightMatch.Active = game?.GameState == Matching && game.ContainsPlayer(Profile.UniqueId);
        buttonStartMatch.Owner.Active = highlightMatch.Active && BothPlayersExist();
        ShareRoom();
        if (game is null)
            return;
        Mark(player1, game, animate, delay1);
        Mark(player2, game, animate, delay2);
    }

    /// <summary>The tournament is decided here.</summary>
    public void SetFinalVictoryEffect()
    {
        if (finalWinnerEntry is null || FindWinner() is not { PlayerData: { } winner })
            return;
        finalWinnerEntry.Init(winner);
        finalWinnerEntry.SetVictory(animated: false, 0);
        finalWinnerEntry.SetFinalVictory();
        trophy!.Tint = Look.Gain;
    }

    /// <summary>The winner steps into the middle, and the other one has gone.</summary>
    public void SetFinalGame(float delay) => After(delay, () =>
    {
        SoundManager.PlayPageSwapSound();
        if (FindWinner() is not { } winner)
            return;
        (winner == player1 ? player2 : player1).Owner.Active = false;
        var place = winner.Owner.Element!;
        var (size, from) = (place.Size, place.LocalPosition);
        place.Place(new(0.5f), new(0.5f), new(0.5f), new(from.X, from.Y), size);
        place.SlideTo(new(from.X, 0), MoveSeconds);
    });

    /// <summary>Whether it is the player's own game, and his turn.</summary>
    public bool IsHighlighted() => highlightMatch.Active;
    public bool BothPlayersExist() => player1.PlayerData is not null && player2.PlayerData is not null;

    public void OnButtonStartMatch()
    {
        if (startInProgress || EliminationMatchData.Current is not { } match || !match.IsActiveInMatch()
            || MatchGameStateData?.IsActive() != true || !BothPlayersExist())
            return;
        startInProgress = true;
        buttonStartMatch.SetEnabled(false);
        var game = new EliminationMatchRoundAndGame(RoundNumber, GameNumber, MatchGameStateData);
        if (player1.PlayerData!.IsThisAccountsPlayer)
            EliminationMatchSettings.CreateCustomEliminationMatch(game, FreeStart);
        else
            EliminationMatchSettings.ConnectToCustomEliminationMatch(game, FreeStart);
    }

    protected override void Created()
    {
        (player1, player1InactivityHandler) = MakePlayer("Player1", isFirst: true);
        (player2, player2InactivityHandler) = MakePlayer("Player2", isFirst: false);
        if (IsLast)
            MakeWinner();
        highlightMatch = Kit.Box(Owner, "Highlight");
        highlightMatch.Element!.Fill(-4, -4, -4, -4);
        highlightMatch.Add(new Plate { Image = Plates.CardFrame, Tint = Look.Action });
        buttonStartMatch = Kit.PrimaryButton(Owner, "START", OnButtonStartMatch);
        highlightMatch.Active = buttonStartMatch.Owner.Active = false;
        player1InactivityHandler.WidthChanged += ShareRoom;
        player2InactivityHandler.WidthChanged += ShareRoom;
    }

    protected override void Disabled() => startInProgress = false;

    (PlayerGameMatchEntry Entry, PlayerInactivityHandler Handler) MakePlayer(string name, bool isFirst)
    {
        var place = Kit.Box(Owner, name);
        var (low, high) = isFirst ? (new Vector2(0, 0.5f), new Vector2(1)) : (new Vector2(0), new Vector2(1, 0.5f));
        var inward = new Vector2(0, isFirst ? 1 : -1) * Between / 4;
        place.Element!.Place(low, high, new(0.5f), inward, new(0, -Between / 2));
        var entry = place.Add(new PlayerGameMatchEntry(IsLarge));
        var absence = Kit.Box(Owner, name + "Away");
        absence.Element!.Place(low, high, new(0.5f), inward, new(0, -Between / 2));
        return (entry, absence.Add(new PlayerInactivityHandler(IsLarge)));
    }

    void MakeWinner()
    {
        var place = Kit.Box(Owner, "Winner");
        place.Element!.Place(new(0, 1), new(1, 1.5f), new(0.5f, 0), new(0, Look.Gap), default);
        finalWinnerEntry = place.Add(new PlayerGameMatchEntry(IsLarge));
        trophy = Kit.Sign(Owner, Icon.Trophy, Look.Gold, TrophySize);
        trophy.Owner.Element!.Place(new(0.5f, 1.5f), new(0.5f, 1.5f), new(0.5f, 0), new(0, Look.Gap + 4), new(TrophySize));
    }

    /// <summary>The button that starts the game leaves the row of an absent opponent free, where he can be sent away.</summary>
    void ShareRoom()
    {
        var (away1, away2) = (player1InactivityHandler.Width, player2InactivityHandler.Width);
        var start = buttonStartMatch.Owner.Active && !IsHigh ? StartWidth : 0;
        player1.LeaveRoom(away1 > 0 ? away1 : start);
        player2.LeaveRoom(away2 > 0 ? away2 : start);
        if (IsHigh)
        {
            // Towards the game of whoever comes next: beyond the others the bracket may end.
            var isBelow = GameNumber % 2 == 1;
            var edge = isBelow ? 0 : 1;
            buttonStartMatch.Owner.Element!.Place(
                new(0, edge), new(1, edge), new(0.5f, 1 - edge), new(0, isBelow ? -StartGap : StartGap), new(0, Look.ButtonHeight));
            return;
        }
        var (isUpper, isLower) = (away2 > 0, away1 > 0);
        var margin = isUpper || isLower ? StartMargin / 2 : StartMargin;
        buttonStartMatch.Owner.Element!.Place(
            new(1, isUpper ? 0.5f : 0), new(1, isLower ? 0.5f : 1), new(1, 0.5f), new(-6, 0), new(StartWidth, -2 * margin));
    }

    /// <summary>Also after a start in vain, whatever the reason.</summary>
    void FreeStart()
    {
        if (IsDestroyed)
            return;
        startInProgress = false;
        buttonStartMatch.SetEnabled(true);
    }

    static void Watch(PlayerInactivityHandler handler, PlayerGameMatchEntry entry, string? awaitedIn)
    {
        if (awaitedIn is not null && entry.PlayerData is { IsThisAccountsPlayer: false } player)
            handler.Arm(player, awaitedIn);
        else
            handler.Disarm();
    }

    PlayerGameMatchEntry? FindWinner() => MatchGameStateData?.WinnerId switch
    {
        null => null,
        var id => id == MatchGameStateData.Player1Id ? player1 : player2,
    };

    void Mark(PlayerGameMatchEntry entry, MatchGameStateData game, bool animated, float delay)
    {
        if (game.WinnerId is null || entry.PlayerData is null)
            return;
        if (entry == FindWinner())
            entry.SetVictory(animated, delay);
        else if (game.GameState is ResultPlayer1WonPlayer2Kicked or ResultPlayer2WonPlayer1Kicked)
            entry.SetKicked(animated, delay);
        else if (game.GameState is ResultPlayer1WonPlayer2Surrendered or ResultPlayer2WonPlayer1Surrendered)
            entry.SetSurrendered(animated, delay);
        else
            entry.SetDefeat(animated, delay);
    }
}
