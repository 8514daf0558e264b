namespace Quarvel.Corvane.Interface;

/// <summary>
/// A player's row on a board: his place, his face, what he has reached and what it pays. Who has described himself there can be looked at.
/// The player's own row is larger, and says what he lacks to rise.
/// </summary>
public sealed class LeaderboardListEntry : Component
{
    public const float Height = 52;
    public const float OwnHeight = 76;
    internal const float RankWidth = 52;
    internal const float FaceSize = 38;
    internal const float FlagWidth = 27;
    internal const float RewardWidth = 88;
    internal const float ScoreWidth = 82;
    internal static readonly System.Numerics.Vector4 Padding = new(8, 2, Look.Gap, 2);
    const float Growth = 1.35f;
    readonly bool isPlayer;
    readonly Label rank;
    readonly PlayerFace portrait;
    readonly Label playerName;
    readonly Label note;
    readonly FlagDisplay flag;
    readonly Label score;
    SceneObject? reward;
    string? playerId;
    Action? onButtonCallback;

    LeaderboardListEntry(SceneObject row, bool isPlayer, bool isLarge)
    {
        this.isPlayer = isPlayer;
        Kit.DressEntry(row);
        Kit.Choose(row, isPlayer);
        row.Get<Row>()!.Padding = Padding;
        rank = Kit.Figure(row, align: TextAlign.Center, name: "Rank").Sized(RankWidth, share: 0);
        portrait = PlayerFace.Make(row, isLarge ? FaceSize * Growth : FaceSize);
        var texts = Kit.Column(row, "Texts", 0).Sized(0, share: 1);
        texts.Get<Column>()!.Padding = new(isLarge ? 8 : 0, 0, 0, 0); // what surrounds a large portrait reaches out of it
        playerName = Kit.Typed(texts);
        playerName.Overflow = TextOverflow.Shrink; // "Player 3863…" could be many
        note = Kit.Note(texts);
        (note.Wraps, note.Overflow, note.Owner.Active) = (false, TextOverflow.Shrink, false);
        flag = FlagDisplay.Make(row, FlagWidth);
        score = Kit.Figure(row, align: TextAlign.Right, name: "Score").Sized(ScoreWidth, share: 0);
        rank.Wraps = score.Wraps = false;
        playerName.Style = Look.Subtitle with { Size = isLarge ? 25 : 20, LineHeight = 1.1f };
        rank.Style = Look.Figure with { Size = isLarge ? 28 : 20 };
        score.Style = Look.Figure with { Size = isLarge ? 25 : 21 };
        (rank.Tint, score.Tint, note.Tint) = isPlayer ? (Look.Text, Look.Gain, Look.Gold) : (Look.Quiet, Look.Text, Look.Quiet);
    }

    public LeaderboardType LeaderboardType { get; private set; }
    public LeaderboardChampionshipType ChampionshipType { get; private set; }
    public int PlayerScore { get; private set; }

    public static float HeightOf(LeaderboardRow row) => IsPlayer(row) ? OwnHeight : Height;

    /// <param name="board">Without one all rows are alike: they tell no reward, and nothing opens.</param>
    public static LeaderboardListEntry Make(SceneObject holder, LeaderboardRow row, LeaderboardData? board = null)
    {
        var entry = holder.Add(new LeaderboardListEntry(holder, IsPlayer(row), isLarge: board is not null && IsPlayer(row)));
        entry.Init(row, board);
        return entry;
    }

    /// <summary>The player's own row in a competition that has ended, from its result.</summary>
    public static LeaderboardListEntry MakeResult(SceneObject holder, Record result)
    {
        var entry = holder.Add(new LeaderboardListEntry(holder, isPlayer: true, isLarge: true));
        entry.InitWithChampionshipData(result);
        return entry;
    }

    public void OnButtonEntry() => onButtonCallback?.Invoke();

    /// <summary>For the people behind the game, who look for cheats.</summary>
    public void OnButtonRatedGames() => RatedGamesWindow.ShowWindow(isPlayer ? null : playerId, WindowPriority.Alert);

    void Init(LeaderboardRow row, LeaderboardData? board)
    {
        playerId = row.PlayerId;
        var player = row.ReadPlayer(
            hasScoreOfWeek: board is { LeaderboardType: LeaderboardType.Quickmatch, ChampionshipType: LeaderboardChampionshipType.Weekly });
        Show(player, row.Rank, row.Score);
        if (board is null)
            return;
        (LeaderboardType, ChampionshipType) = (board.LeaderboardType, board.ChampionshipType);
        if (board.PayoutRules.Count > 0)
        {
            reward = Kit.Row(Owner, "Payout", spacing: 4).Sized(RewardWidth, share: 0);
            reward.SiblingIndex = score.Owner.SiblingIndex;
            LeaderboardReward.Show(reward, board, board.GetTournamentPayoutRewardData(row.Rank), isPlayer);
        }
        if (board.UseBattleRatedSeasonRanks || board.LeaderboardType == LeaderboardType.BattleRatedMatch)
            ShowTier(LeaderboardSettings.GetEntryBackgroundColor(PlayerScore, board.UseBattleRatedSeasonRanks));
        if (isPlayer && board.PointsToGoUp is { } missing)
            Tell(Texts.Of("Ranking/{points} points to go up", ("points", missing)));
        else if (board.LeaderboardType == LeaderboardType.Quickmatch)
            TellGames(player, board.ChampionshipType == LeaderboardChampionshipType.Qualification);
        if (Profile.IsDeveloper)
            Kit.SquareButton(Owner, Icon.Clock, OnButtonRatedGames, "Rated games").Sized(40, 40);
        onButtonCallback = FindWayTo(player);
        if (onButtonCallback is not null)
            Owner.Add(new Button()).Clicked += OnButtonEntry;
    }

    void InitWithChampionshipData(Record result)
    {
        var told = new RecordReader(result);
        Show(Profile.GetPlayerData(), told.Int("rank", told.Int("tRank", 0)), told.Long("score", 0));
    }

    void Show(HumanPlayerData player, int place, long points)
    {
        PlayerScore = QVHelper.SafeIntCast(points);
        rank.Text = Figures.Write(place);
        score.Text = Figures.Write(points);
        playerName.Text = isPlayer ? Profile.DisplayName : player.Name ?? "";
        portrait.Init(player);
        flag.Init(player.CountryFlag);
    }

    /// <summary>What rated players have reached shows from afar.</summary>
    void ShowTier(Rgba color)
    {
        var edge = Kit.Box(Owner, "Tier");
        edge.GetOrAdd<LayoutItem>().IsIgnored = true;
        edge.Element!.Place(default, new(0, 1), new(0, 0.5f), default, new(5, 0));
        edge.Add(new Picture { Tint = color });
    }

    /// <summary>How many matches his score took, where only some count.</summary>
    void TellGames(HumanPlayerData player, bool isQualifying)
    {
        var (played, most) = isQualifying ? (player.CurrentQualificationGames, QuickMatchSettings.MAXQualificationQMGames)
            : (player.CurrentRatedGames, QuickMatchSettings.MAXRankedQMGames);
        if (played < 1)
            return;
        Tell(Texts.Of("Ranking/{played} of {most} matches", ("played", Math.Min(played, most)), ("most", most)));
        if (played >= most)
            note.Tint = ColorPalette.UserStateOnline;
    }

    void Tell(string words) => (note.Text, note.Owner.Active) = (words, true);

    /// <summary>Friends tell more of themselves than their row does.</summary>
    Action? FindWayTo(DetailedPlayerData player)
    {
        if (LeaderboardType == LeaderboardType.Social)
            return isPlayer ? null : () => UserStateWindow.Fetch(player);
        if (player.Statistics is null)
            return null;
        return () => UserStateWindow.ShowWindow(player, WindowPriority.Alert, LeaderboardType switch
        {
            LeaderboardType.Singleplayer => StatisticsCategory.SinglePlayer,
            LeaderboardType.BattleRatedMatch => StatisticsCategory.BattleRatedMatch,
            LeaderboardType.EliminationMatch => StatisticsCategory.EliminationMatch,
            _ => StatisticsCategory.Quickmatch,
        });
    }

    static bool IsPlayer(LeaderboardRow row) => row.PlayerId == Profile.UniqueId;
}
