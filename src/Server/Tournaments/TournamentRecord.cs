using System.Text.Json.Serialization;

namespace Brinewake.Server.Tournaments;

/// <summary>What lasts of a tournament. Its players are only named by their ids, so an account that ends leaves nothing here.</summary>
public sealed class TournamentRecord
{
    /// <summary>The owner first.</summary>
    public List<string> Players { get; init; } = [];

    [JsonIgnore]
    public BracketRecord Bracket { get; set; } = new();

    /// <summary>The same as it is stored, and as games read it.</summary>
    public Record State
    {
        get => Bracket.ToDictionary();
        init => Bracket = new BracketRecord(value);
    }

    /// <summary>Who has given up while he waited: whoever meets him passes.</summary>
    public HashSet<string> Left { get; init; } = [];
    public List<Claim> Claims { get; init; } = [];

    /// <summary>Since when both players of a later game are known, or play one again, in unix milliseconds. Else that is the beginning.</summary>
    public Dictionary<string, long> KnownSince { get; init; } = [];

    /// <summary>For how long each game could not begin, in milliseconds, by its name and that of who was awaited, or of nobody.</summary>
    public Dictionary<string, long> Delays { get; init; } = [];
    public long BegunAt { get; set; }

    /// <summary>When something was last decided, in unix milliseconds.</summary>
    public long DecidedAt { get; set; }
}
