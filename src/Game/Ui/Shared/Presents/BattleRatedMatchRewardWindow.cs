namespace Quarvel.Corvane.Interface;

/// <summary>The player's place in his division of rated matches, and the event coins that the week has paid.</summary>
public sealed class BattleRatedMatchRewardWindow : PresentWindow<BattleRatedMatchRewardWindow, Record>
{
    Picture imageMedal = null!;
    CompetitionRow row = null!;
    PresentGain coins = null!;

    /// <summary>None for a week that has paid nothing.</summary>
    public static WindowData? ShowWindow(Present present) => ShowWindow(present.Read.Part(Leaderboard.ResultKey).Entries);
    public static WindowData? ShowWindow(Record tournamentResult) => IsShowWindow(tournamentResult) ? Open(tournamentResult) : null;

    public static bool IsShowWindow(Record result) => CountCoins(new RecordReader(result).Part("tournament")) > 0;

    protected override void Fill(Record request)
    {
        var tournament = new RecordReader(request).Part("tournament");
        var rank = tournament.Int("tRank", -1);
        Stage.Caption.Text = $"{Texts.Of("Social/WeeklyCompetition")} · {Texts.Of("BATTLE RATED MATCH")}";
        Stage.Title.Text = Tournament.NamePlace(rank);
        Stage.SetLight(Look.Foam, rank is >= 1 and <= 3 ? 2.2f - (0.4f * rank) : 0.8f);
        imageMedal.Image = DivisionMedal.Get(rank);
        row.Show(tournament.Entries);
        coins.Set(CountCoins(tournament));
    }

    protected override void BuildPresent()
    {
        imageMedal = Kit.Picture(Stage.Thing, null);
        row = CompetitionRow.Make(Stage, "Own");
        coins = Stage.AddGain(CurrencyType.EventCoins);
    }

    static int CountCoins(RecordReader tournament) => TournamentPayoutData.CreateTournamentPayoutRewardData(tournament.Entries).EventCoins;
}
