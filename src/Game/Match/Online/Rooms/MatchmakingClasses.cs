namespace Quarvel.Corvane.Networking;

/// <summary>How strong the opponents are whom a search looks for. The names are keys of the server's search lists.</summary>
public enum MatchmakingClasses
{
    Undefined = 0,
    Tier1 = 1,
    Tier2 = 2,
    Tier3 = 3,
    Tier4 = 4,
    Tier5 = 5,
}
