namespace Brinewake.Wire;

/// <summary>
/// Asks at the start for what holds for all players, and tells what the player's rows in the leaderboards say of him: for quick matches,
/// for those against the computer, and for rated ones.
/// </summary>
public sealed record GetGeneralParameters(
    string Platform, int AssetVersion, string GameVersion, Record LbDataQm, Record LbDataSp, Record LbDataBr) : ICall<GetGeneralParameters.Answer>
{
    public static string Name => "v_2_1_0/GetGeneralParameters";

    /// <summary>The <see cref="Answer.ResultsId"/> of the last results that this device has stored, which need not come again.</summary>
    public string? StoredResults { get; init; }

    /// <param name="ResultsId">Under which id the results of ended competitions come along, until a request confirms them.</param>
    /// <param name="TournamentResults">"weeklySp", "monthlySp", "weeklyQm", "monthlyQm", and the points for adornments in "progress".</param>
    /// <param name="ChampionshipResults">The same four, and "seasonBr".</param>
    /// <param name="BattleRatedMatchResults">"weeklyBr".</param>
    public sealed record Answer(
        Record GlobalProperties, Dictionary<string, string> Identities, Dictionary<string, Balance> Currency, Record? OfferedDecoration,
        string? ResultsId = null, Record? TournamentResults = null, Record? ChampionshipResults = null, Record? BattleRatedMatchResults = null)
    {
        /// <summary>The player's counters: his places may have added to them, and some begin anew with each week.</summary>
        public Dictionary<string, long>? Statistics { get; init; }

        /// <summary>The board of his division of this week.</summary>
        public string? DivisionLbId { get; init; }

        /// <summary>Between the days of rated matches, that of the last ones.</summary>
        public string? OffEventLbId { get; init; }

        /// <summary>As in <see cref="Welcome"/>, and 0 when it has ended since. Older servers do not tell it.</summary>
        public int? ChristmasBonus { get; init; }
    }
}
