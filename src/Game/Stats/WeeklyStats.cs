/*
 * Tallies the outcomes of one week's matches, with a total score or, for rated matches, the latest
 * rating. Count and CountRated add a match, and Visit stores or reads all but the id, which only
 * the constructor sets.
 */
namespace Quarvel.Corvane;

/// <summary>How one week of one mode went.</summary>
public sealed class WeeklyStats(int id, DateTime date)
{
    public int Id => id;

    /// <summary>When the week began.</summary>
    public DateTime Date { get; private set; } = date;
    public int Wins { get; private set; }
    public int Losses { get; private set; }
    public int Draws { get; private set; }
    public long TotalScore { get; private set; }
    public int BattleRating { get; private set; }

    public int TotalGames => Wins + Losses + Draws;

    /// <summary>In percent.</summary>
    public float WinRate => TotalGames < 1 ? 0 : Wins / (float)TotalGames * 100;
    /// <summary>
    /// Whole-number division drops the fraction: 100 points in 3 games give 33. An empty week gives
    /// 0, where StatsSet gives -1.
    /// </summary>
    public int AverageScore => TotalGames < 1 ? 0 : (int)(TotalScore / TotalGames);

    public void Count(GameOverResult outcome, int score)
    {
        Wins += outcome == GameOverResult.Win ? 1 : 0;
        Losses += outcome == GameOverResult.Loss ? 1 : 0;
        Draws += outcome == GameOverResult.Draw ? 1 : 0;
        TotalScore += score;
    }

    /// <summary>Of a rated match the rating tells how it went, not the score.</summary>
    public void CountRated(GameOverResult outcome, int battleRating)
    {
        Count(outcome, score: 0);
        // Replaced, not added, so the week keeps the rating of the match counted last.
        BattleRating = battleRating;
    }

    public void Visit(StoredFields fields)
    {
        Wins = fields.RareNumber("w", Wins);
        Losses = fields.RareNumber("l", Losses);
        Draws = fields.RareNumber("d", Draws);
        TotalScore = fields.RareNumber("ts", TotalScore);
        BattleRating = fields.RareNumber("br", BattleRating);
        // DateTime throws on ticks outside its range, so a damaged stored number is clamped to the
        // nearest valid date.
        Date = new DateTime(Math.Clamp(fields.RareNumber("dt", Date.Ticks), 0, DateTime.MaxValue.Ticks));
    }
}
