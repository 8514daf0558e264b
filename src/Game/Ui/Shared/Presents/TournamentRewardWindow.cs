namespace Quarvel.Corvane.Interface;

/// <summary>The player's place in a week or a month, against strangers or the computer, and the points for adornments that it brings.</summary>
public sealed class TournamentRewardWindow : PresentWindow<TournamentRewardWindow, TournamentRewardWindow.Result>
{
    const int Tiers = 7;
    Picture imageMedal = null!;
    CompetitionRow row = null!;
    AdornmentProgress progress = null!;
    SceneObject use = null!;
    bool isWeekly;

    public static WindowData ShowWindow(Present present) => ShowWindow(
        present.Read.Part(Leaderboard.ResultKey).Entries, present.Read.Int(Leaderboard.PointsBeforeKey, 0));

    /// <param name="tournamentResult">As the server tells it.</param>
    /// <param name="pointsBefore">The points for adornments that the player had.</param>
    public static WindowData ShowWindow(Record tournamentResult, int pointsBefore) => Open(new Result(tournamentResult, pointsBefore));

    /// <summary>From 1, the best, to 7: what the result counts towards tells it; -1 for places that count for nothing.</summary>
    public static int GetRewardTier(RecordReader tournament)
    {
        var counters = tournament.Part("rewards").Part("statistics").Entries.Keys;
        for (var tier = 1; tier <= Tiers; tier++)
        {
            if (counters.Any(counter => counter.StartsWith("cnt", StringComparison.Ordinal) && counter.EndsWith($"T{tier}", StringComparison.Ordinal)))
                return tier;
        }
        return -1;
    }

    protected override void Fill(Result request)
    {
        var result = new RecordReader(request.Told);
        var tournament = result.Part("tournament");
        var (board, tier) = (tournament.Text("leaderboardId") ?? "", GetRewardTier(tournament));
        isWeekly = board.EndsWith("weekly", StringComparison.Ordinal);
        var isQuickmatch = board.StartsWith("quickmatch", StringComparison.Ordinal);
        Stage.Caption.Text = $"{Texts.Of(isWeekly ? "Social/Weekly Results" : "Social/Monthly Results")} · {Texts.Of(isQuickmatch ? "QUICKMATCH" : "SINGLEPLAYER")}";
        Stage.Title.Text = Tournament.NameTier(tier);
        Stage.SetLight(Shine.Warm, tier is >= 1 and <= 3 ? 2.5f - (0.5f * tier) : 0.7f);
        imageMedal.Image = isWeekly ? Leaderboard.GetWeeklyLeaderboardMedal(tier) : Leaderboard.GetMonthlyLeaderboardMedal(tier);
        row.Show(tournament.Entries);
        progress.Set(request.PointsBefore, result.Int("rewardPoints", 0), isWeekly);
        use.Active = progress.NewTier > 0;
    }

    protected override void BuildPresent()
    {
        imageMedal = Kit.Picture(Stage.Thing, null);
        row = CompetitionRow.Make(Stage, "Own");
        progress = AdornmentProgress.Make(Stage);
        use = Kit.SecondaryButton(Stage.Words, "Career/Put it on", Wear, name: "Use").Owner;
    }

    /// <summary>It is his already: he got it with the points.</summary>
    void Wear()
    {
        IDecoration won = isWeekly ? new Frame(progress.NewTier) : new OuterFrame(progress.NewTier);
        won.Apply();
        use.Active = false;
    }

    public sealed record Result(Record Told, int PointsBefore);
}
