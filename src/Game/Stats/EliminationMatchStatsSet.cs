namespace Quarvel.Corvane;

/// <summary>How the player has fared in knockout tournaments of one size.</summary>
public sealed class EliminationMatchStatsSet
{
    public int MatchesHosted { get; set; }
    public int MatchesPlayed { get; set; }
    public int MatchesWon { get; set; }

    public void Visit(StoredFields fields)
    {
        MatchesHosted = fields.RareNumber("mh", MatchesHosted);
        MatchesPlayed = fields.RareNumber("mp", MatchesPlayed);
        MatchesWon = fields.RareNumber("mw", MatchesWon);
    }
}
