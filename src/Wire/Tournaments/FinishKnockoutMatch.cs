using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>A game of a tournament is over. Its answer brings the tournament with it.</summary>
public sealed record FinishKnockoutMatch : FinishedMatch, ICall<MatchAnswer>
{
    [JsonConstructor]
    public FinishKnockoutMatch() { }

    [SetsRequiredMembers]
    public FinishKnockoutMatch(FinishedMatch match) : base(match) { }

    public static string Name => "elimination/FinishPlayWithFriendsEliminationMatch";

    /// <summary>Its "round" and "game", noted when it began: by now the tournament may have gone on.</summary>
    public Record? EliminationData { get; init; }
    public string? EliminationMatchId { get; init; }
    public string? EliminationMatchOwnerId { get; init; }
}
