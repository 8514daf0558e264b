namespace Quarvel.Corvane.Interface;

/// <summary>
/// The player's place in a competition that pays gold: a week, the championship of a month, or a season of rated matches. A week leads on to
/// the championship, and its winner may wear a laurel from now on.
/// </summary>
public sealed class ChampionshipRewardWindow : PresentWindow<ChampionshipRewardWindow, ChampionshipRewardWindow.Result>
{
    Picture imageLaurel = null!;
    Picture imageMedal = null!;
    CompetitionRow row = null!;
    PresentGain gold = null!;
    Label textLaurel = null!;
    Label textPoints = null!;
    CompetitionRow championship = null!;
    Label textHall = null!;

    /// <summary>None for a result that pays nothing and has no medal.</summary>
    public static WindowData? ShowWindow(Present present)
    {
        var (told, result) = (present.Read, present.Read.Part(Leaderboard.ResultKey).Entries);
        AwardedTitle.ProcessAwardedTitleFromTournamentResponse(result);
        return ShowWindow(
            (LeaderboardType)told.Int(Leaderboard.BoardKey, 0), (LeaderboardChampionshipType)told.Int(Leaderboard.ChampionshipKey, 0), result);
    }

    public static WindowData? ShowWindow(LeaderboardType board, LeaderboardChampionshipType championship, Record result) =>
        IsShowWindow(championship, result) ? Open(new Result(board, championship, result)) : null;

    /// <summary>A week always counts; a championship only for those who have reached a tier.</summary>
    public static bool IsShowWindow(LeaderboardChampionshipType championship, Record result) =>
        championship != LeaderboardChampionshipType.Championship || GetRewardTier(new RecordReader(result).Part("tournament")) >= 0;

    public static int GetRewardTier(RecordReader tournament) => tournament.Part("rewards").Part("custom").Int("tier", -1);

    /// <summary>A week has much to tell, and a wide screen is low.</summary>
    public override void Init()
    {
        base.Init();
        Stage.Words.Get<Column>()!.Spacing = WindowManager.Instance is { IsLandscape: true } ? Look.Gap : Look.Margin;
    }

    protected override void Fill(Result request)
    {
        var (board, type, told) = request;
        var isWeek = type == LeaderboardChampionshipType.Weekly;
        var (result, tournament) = (new RecordReader(told), new RecordReader(told).Part("tournament"));
        var payout = TournamentPayoutData.CreateTournamentPayoutRewardData(tournament.Entries);
        var medal = new ChampionshipMedal(board, type, payout.Tier, 1);
        Stage.Caption.Text = Describe(board, isWeek, tournament.Int("leaderboardVersion", -1));
        Stage.Title.Text = medal.IsValid ? medal.GetPlacementDescription() : Tournament.NamePlace(tournament.Int("tRank", 0));
        Stage.SetLight(Shine.Warm, (payout.Tier is >= 1 and <= 3 ? 2 - (0.4f * payout.Tier) : 0.6f) + (isWeek ? 0 : 0.4f));
        imageMedal.Image = medal.IsValid ? medal.GetSprite() : null;
        row.Show(tournament.Entries);
        gold.Set(payout.Gold);
        ShowLaurel(payout.Tier == 1 && !result.Bool(Leaderboard.HadLaurelKey, false), isWeek);
        ShowChampionship(isWeek ? result.Record("progressChampionship") : null, result.Int("points", 0));
        textHall.Owner.Active = !isWeek && tournament.Int("tRank", -1) == 1;
    }

    protected override void BuildPresent()
    {
        imageLaurel = Kit.Picture(Stage.Thing, null, name: "Laurel");
        imageMedal = Kit.Picture(Stage.Thing, null, name: "Medal");
        row = CompetitionRow.Make(Stage, "Own");
        gold = Stage.AddGain(CurrencyType.Gold);
        textLaurel = Kit.Text(Stage.Words, "Presents/New laurel", align: TextAlign.Center, name: "Laurel");
        textLaurel.Tint = Look.Gain;
        textPoints = Kit.Text(Stage.Words, align: TextAlign.Center, name: "Points");
        championship = CompetitionRow.Make(Stage, "Championship");
        textHall = Kit.Text(Stage.Words, "Presents/Hall of champions", align: TextAlign.Center, name: "Hall");
        textHall.Tint = Look.Gain;
    }

    static string Describe(LeaderboardType board, bool isWeek, int season)
    {
        if (board == LeaderboardType.BattleRatedMatch)
            return Texts.Of("BATTLE RATED MATCH") + (season >= 0 ? "\n" + Leaderboard.GetBattleRatedSeasonTitle(season) : "");
        var mode = board == LeaderboardType.Quickmatch ? "QUICKMATCH" : "SINGLEPLAYER";
        return $"{Texts.Of(isWeek ? "Social/WeeklyCompetition" : "Social/Championship")} · {Texts.Of(mode)}";
    }

    /// <summary>It lies around the medal as it will lie around his portrait.</summary>
    void ShowLaurel(bool isNew, bool isWeek)
    {
        textLaurel.Owner.Active = imageLaurel.Owner.Active = isNew;
        imageMedal.Pose.Scale = new(isNew ? 0.64f : 1);
        if (isNew)
            imageLaurel.Image = Host.Current.Assets.Load<Image>(LaurelContent.KeyOf(isWeek ? LaurelType.WeeklyWinner : LaurelType.Champion));
    }

    /// <summary>What the week has added to the running championship.</summary>
    void ShowChampionship(Record? progress, int points)
    {
        var reader = new RecordReader(progress ?? []);
        var earned = points > 0 ? points : reader.Int("score", 0) - reader.Int("previousScore", 0);
        textPoints.Owner.Active = progress is not null;
        textPoints.Text = Texts.Of("Windows/You earned {points} championship points", ("points", earned));
        championship.Show(progress);
    }

    public sealed record Result(LeaderboardType Board, LeaderboardChampionshipType Championship, Record Told);
}
