using Brinewake.Server.Content;

namespace Brinewake.Server.Matches;

/// <summary>How matches between strangers count, as matches.json says.</summary>
sealed class MatchRules
{
    public HonorRule Honor { get; init; } = new();
    public RatingRule Rating { get; init; } = new();
    public TicketRule Tickets { get; init; } = new();

    public static MatchRules Of(ContentFiles content) => content.Read<MatchRules>("matches");

    /// <summary>As in chess: who is stronger by the span is expected to win ten of eleven matches.</summary>
    public sealed record RatingRule(int First = 400, int Most = 32, int Span = 400)
    {
        /// <param name="result">1 for a win, 0 for a defeat.</param>
        public int FindNext(int own, int opponent, double result)
        {
            var expected = 1 / (1 + Math.Pow(10, (opponent - own) / (double)Span));
            return Math.Max(0, own + (int)Math.Round(Most * (result - expected), MidpointRounding.AwayFromZero));
        }
    }

    /// <summary>So many tickets come once, with the rank for rated matches, and so many on each day on which they are open.</summary>
    public sealed record TicketRule(int Amount = 5, int EachDay = 5);
}
